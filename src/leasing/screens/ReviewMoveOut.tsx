import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { ReviewMoveOuts } from '../components/ReviewMoveOuts';

/** The last step of the move-out on a screen of its own. */
export default function ReviewMoveOut({ route, navigation }: ScreenProps<'ReviewMoveOut'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('reviewLease')} navigation={navigation} />
      <ReviewMoveOuts {...route.params} />
    </SafeView>
  );
}
