/*
 * Shows the terms text passed in by the route, or a notice when there is none.
 */
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { NoData } from '@/components/lists/NoData';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { rF } from '@/core/theme/scale';

export default function LeaseTermsAndConditions({
  route,
  navigation,
}: ScreenProps<'LeaseTermsAndConditions'>) {
  const { t } = useTranslation();
  // Null, undefined and an empty string all count as no terms and lead to the notice. Text made of
  // spaces alone is truthy and would be shown as a blank page. The scroll view exists only when
  // there is text to scroll.
  const terms = route.params.data;
  return (
    <SafeView>
      <Header name={t('leasing.termsAndConditions')} navigation={navigation} />
      {terms ? (
        <ScrollableView hasPaddingHorizontal>
          <AppText variation="bodyText" style={{ textAlign: 'left', lineHeight: rF(20) }}>
            {terms}
          </AppText>
        </ScrollableView>
      ) : (
        <NoData />
      )}
    </SafeView>
  );
}
