import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { Avatar } from '@/components/people/Avatar';
import { PersonRow } from '@/components/people/PersonRow';
import type { ScreenProps } from '@/core/navigation';

/** Who had redeemed the offer when its details were read. */
export default function ViewRedeemers({ route, navigation }: ScreenProps<'ViewRedeemers'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('offerRedeemers')} navigation={navigation} />
      <EndlessList
        list={{ data: route.params.offer.offer_requests ?? [] }}
        empty={<NoData />}
        onRefresh={null}
        renderItem={({ item: { user_name } }) => (
          <PersonRow picture={<Avatar text={user_name ?? null} />} title={user_name || t('na')} />
        )}
      />
    </SafeView>
  );
}
