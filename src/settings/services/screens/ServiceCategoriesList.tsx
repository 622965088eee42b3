/*
 * Lists the service categories, each as a card with a status switch and a link to its
 * sub-categories. The list is refetched when the screen gains focus, which picks up changes made
 * on the screens opened from it. Each card owns its toggle mutation, so a pending change shows a
 * loader on that card alone.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MenuItem } from '@/accounts/components/MenuItem';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { Line } from '@/components/text/Line';
import { SectionText } from '@/components/text/SectionText';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { rS, rV } from '@/core/theme/scale';
import type { ServiceCategoryRecord } from '@/requests/data/categories';
import { SwitchWithLoader } from '../components/SwitchWithLoader';
import { useServiceCategoriesData, useToggleCategory } from '../data/categories';

export default function ServiceCategoriesList({ navigation }: ScreenProps<'ServiceCategoriesList'>) {
  const { t } = useTranslation();
  const categories = useServiceCategoriesData();
  useRefetchOnFocus(categories.refetch);

  return (
    <SafeView>
      <Header name={t('common.serviceCategories')} navigation={navigation} />
      <Loaded query={categories}>
        {all => (
          <ScrollableView>
            {all.map(mainCategory => (
              <ServiceCategoryCard
                key={mainCategory.id}
                {...mainCategory}
                isLastItem={mainCategory === all.at(-1)}
                navigateTo={() => navigation.navigate('ServiceSubcategoriesList', { mainCategory })}
              />
            ))}
          </ScrollableView>
        )}
      </Loaded>
    </SafeView>
  );
}

/**
 * The card takes the record's fields spread as props, plus two the list works out. isLastItem
 * compares object identity with the array's last element, and it drops the thick band after the
 * final card. navigateTo carries the whole record, from which the next screen takes its ID and
 * title.
 */
type CardProps = ServiceCategoryRecord & { isLastItem: boolean; navigateTo: () => void };

/**
 * The status goes through Number before Boolean because a text "0" is truthy: Boolean("0") is
 * true, but Boolean(Number("0")) is false. A null status also counts as off. The result is passed
 * to toggle.position, whose answer is what the switch displays.
 */
function ServiceCategoryCard({ id, name, description, status, isLastItem, navigateTo }: CardProps) {
  const { t } = useTranslation();
  const toggle = useToggleCategory();
  return (
    <View role="group" aria-label={name ?? undefined}>
      <View style={styles.head}>
        <SectionText title={name} subtitle={description} reverseTextStyle noTitleLimit />
        <SwitchWithLoader
          label={name}
          value={toggle.position(Boolean(Number(status)))}
          isLoading={toggle.isPending}
          onPress={to => toggle.mutate({ categoryID: id, to })}
        />
      </View>
      <Line />
      <MenuItem text={t('settings.subCategories')} onPress={navigateTo} />
      {!isLastItem && <Line style={styles.band} />}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: rS(4), padding: rS(20) },
  band: { height: rV(20) },
});
