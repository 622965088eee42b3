import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { NoData } from '@/components/lists/NoData';
import type { ScreenProps } from '@/core/navigation';

/** The route of the dues card hands it no transaction. */
export default function NoDue({ navigation }: ScreenProps<'MyDueItem'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('myDues')} navigation={navigation} />
      <NoData />
    </SafeView>
  );
}
