import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { closeSheet, openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import BrandConfig from '@/core/config/tenant';
import { type HandoverAgreementRecord, nationalIdOf } from '../data/handover';
import { useSignHandoverAgreements } from '../data/signature';
import { Greeting } from './Greeting';
import { HandoverModal } from './HandoverModal';

type Props = { agreements: HandoverAgreementRecord[]; refetch: () => unknown };

/** An owner's open agreements, one sheet after another, and the welcome after the last. */
export default function HandoverAgreements({ agreements, refetch }: Props) {
  const signature = useSignHandoverAgreements();
  const [progress, setProgress] = useState({ agreements, index: 0, signedWith: '' });
  const [isWelcomed, setIsWelcomed] = useState(false);

  // A list that was read again holds only what is still open.
  const index = progress.agreements === agreements ? progress.index : 0;
  const agreement = agreements[index];
  const rememberedId = progress.signedWith || nationalIdOf(agreements[0]).trim();

  useEffect(() => {
    if (agreement) void openSheet(SHEET_TYPES.HANDOVER);
  }, [agreement]);

  const handleHandoverClose = (national_id: string) =>
    signature.mutate({
      unit_id: agreement?.property_details?.id,
      national_id,
      onSuccess: () => {
        const signedWith = rememberedId || national_id;
        if (agreements[index + 1]) setProgress({ agreements, index: index + 1, signedWith });
        else setIsWelcomed(true);
      },
      // It may have been signed all the same, here or on another phone.
      onError: () => void refetch(),
    });

  return (
    <>
      {agreement && (
        <HandoverModal
          agreement={agreement}
          initialIdNumber={rememberedId}
          isSignHandoverLoading={signature.isPending}
          onClose={handleHandoverClose}
          discard={() => void closeSheet(SHEET_TYPES.HANDOVER)}
        />
      )}
      <WelcomePopup visible={isWelcomed} hide={() => setIsWelcomed(false)} />
    </>
  );
}

function WelcomePopup({ visible, hide }: { visible: boolean; hide: () => void }) {
  const { t } = useTranslation();
  return (
    <Greeting
      visible={visible}
      title={`${t('dashboard.ownerFlow.welcomeTo')} ${BrandConfig.appName} !`}
      text={t('dashboard.ownerFlow.welcomeText')}
      dismiss={{ title: t('dashboard.ownerFlow.close'), onPress: hide }}
    />
  );
}
