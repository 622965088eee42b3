import { zodResolver } from '@hookform/resolvers/zod';
import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { BottomBar } from '@/components/buttons/BottomBar';
import { CloseButton } from '@/components/buttons/IconButton';
import { MainButton } from '@/components/buttons/MainButton';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { RowText } from '@/components/text/RowText';
import { formatDate } from '@/core/dates';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rF, rS } from '@/core/theme/scale';
import { CloseIcon, HandoverIcon } from '@/icons/general';
import { type HandoverAgreementRecord, nationalIdOf } from '../data/handover';
import { HandoverSchema, longestId } from '../data/signature';

type Props = {
  agreement: HandoverAgreementRecord;
  /** Stands in for an ID that the agreement lacks. */
  initialIdNumber: string;
  isSignHandoverLoading: boolean;
  /** The owner agrees. */
  onClose: (idNumber: string) => void;
  discard: () => void;
};

export function HandoverModal({
  agreement,
  initialIdNumber,
  isSignHandoverLoading,
  onClose,
  discard,
}: Props) {
  const { t } = useTranslation();
  const { property_details: unit, buyer_details: buyer } = agreement;
  const knownId = nationalIdOf(agreement) || initialIdNumber;
  const form = useForm({
    resolver: zodResolver(HandoverSchema(t)),
    mode: 'all',
    values: { id_number: knownId },
    shouldFocusError: false,
  });

  const scroller = useRef<ScrollView>(null);
  const buyerTop = useRef(0);
  // The button is always in sight, the field and its message are not.
  const showField = () => scroller.current?.scrollTo({ y: buyerTop.current - gutter, animated: true });
  const agree = () => void form.handleSubmit(({ id_number }) => onClose(id_number), showField)();

  return (
    <SheetModal
      id={SHEET_TYPES.HANDOVER}
      style={styles.sheet}
      gestureEnabled={false}
      closeOnTouchBackdrop={false}
    >
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <HandoverIcon />
          <AppText role="heading" variation="h5">
            {t('dashboard.ownerHandover.handoverAgreement')}
          </AppText>
        </View>
        <AppText variation="label">
          {`${t('dashboard.ownerHandover.date')}: ${leftToRight(formatDate(new Date(), 'DD-MM-YYYY'))}`}
        </AppText>
        <AppText variation="mediumText" style={styles.message}>
          {agreement.message_top}
        </AppText>
        <Box title={t('dashboard.ownerHandover.propertyDetails')}>
          <RowText
            leftTitle={t('dashboard.ownerHandover.unitName')}
            leftSubtitle={unit?.name || '-'}
            rightTitle={t('dashboard.ownerHandover.communityName')}
            rightSubtitle={unit?.community_name || '-'}
          />
        </Box>
        <Box
          title={t('dashboard.ownerHandover.buyerInformation')}
          onLayout={({ nativeEvent }) => {
            buyerTop.current = nativeEvent.layout.y;
          }}
        >
          <IconTextInput
            title={t('dashboard.ownerHandover.name')}
            value={buyer?.name || '-'}
            editable={false}
            textInputStyle={styles.locked}
          />
          <IconTextInputController
            control={form.control}
            name="id_number"
            title={t('dashboard.ownerHandover.idNumber')}
            placeholder={t('dashboard.ownerHandover.enterYourIdNumber')}
            editable={!knownId}
            textInputStyle={!!knownId && styles.locked}
            textInputProps={{ maxLength: longestId, autoCorrect: false, onSubmitEditing: agree }}
          />
        </Box>
        <AppText variation="mediumText" style={styles.message}>
          {agreement.message_bottom}
        </AppText>
      </ScrollView>
      <BottomBar>
        <MainButton
          variation="textSolid"
          title={t('dashboard.ownerHandover.agree')}
          loading={isSignHandoverLoading}
          onPress={agree}
        />
      </BottomBar>
      <CloseButton onPress={discard} style={styles.cross}>
        <CloseIcon width={20} height={20} />
      </CloseButton>
    </SheetModal>
  );
}

const Box = ({ title, children, onLayout }: ViewProps & { title: string }) => (
  <View style={styles.box} onLayout={onLayout}>
    <AppText role="heading" variation="label">
      {title}
    </AppText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  sheet: { height: '90%', overflow: 'hidden' },
  content: { gap: 12, padding: gutter },
  head: { alignItems: 'center', gap: 4 },
  message: { lineHeight: rF(22), color: KivoColors.kivo_text_secondary },
  box: {
    gap: 12,
    padding: rS(14),
    borderWidth: 1,
    borderRadius: rS(12),
    borderColor: KivoColors.kivo_grey_200,
  },
  locked: { color: KivoColors.kivo_grey_700 },
  cross: {
    position: 'absolute',
    top: 12,
    end: 12,
    padding: 8,
    borderRadius: 18,
    backgroundColor: KivoColors.kivo_grey_100,
  },
});
