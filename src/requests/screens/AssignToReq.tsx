import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { Avatar } from '@/components/people/Avatar';
import { PersonRow } from '@/components/people/PersonRow';
import type { ScreenProps } from '@/core/navigation';
import { gutter } from '@/core/theme/scale';
import { roleName } from '@/data/contacts';
import { type RequestProfessionalRecord, useProfessionalListByRequestData } from '../data/professionals';
import { useUpdateRequestStatus } from '../data/statusChange';

/** Hands a request to a professional, for the first time or in place of another. */
export default function AssignToReq({ route, navigation }: ScreenProps<'AssignToReq' | 'AssignToReqCont'>) {
  const { t } = useTranslation();
  const { requestID } = route.params;
  const { text, setText, search } = useSearchText();
  const [professionalID, setProfessionalID] = useState<number>();
  const list = useProfessionalListByRequestData({ requestID, search });
  const change = useUpdateRequestStatus();

  const assign = () =>
    change.mutate({ requestID, type: 'assigned', professionalID, onSuccess: navigation.goBack });

  return (
    <SafeView>
      <Header name={t('selectProfessional')} navigation={navigation} />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={<NoData />}
        initialNumToRender={10}
        customBottomPadding={gutter}
        onRefresh={() => {
          setProfessionalID(undefined);
          list.restart();
        }}
        renderItem={({ item }) => (
          <ContactSelectionCard item={item} checked={professionalID} setChecked={setProfessionalID} />
        )}
      />
      <MainBottomButton
        title={t('assign')}
        disabled={professionalID === undefined || change.isSuccess}
        mainButtonLoading={change.isPending}
        onPress={assign}
      />
    </SafeView>
  );
}

type CardProps = { item: RequestProfessionalRecord; checked?: number; setChecked: (id: number) => void };

function ContactSelectionCard({ item, checked, setChecked }: CardProps) {
  const { t } = useTranslation();
  const professional = t('contacts.roles.serviceProfessional');
  return (
    <PersonRow
      picture={<Avatar text={item.name ?? null} />}
      title={item.name || t('na')}
      subtitle={roleName(item.role, professional) || professional}
      choice={{ role: 'radio', checked: checked === item.id }}
      onPress={() => setChecked(item.id)}
    />
  );
}
