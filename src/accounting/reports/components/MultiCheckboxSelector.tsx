/*
 * Shows a labelled field that unfolds into a column of round tick boxes, one for each record on
 * offer. The caller owns the selection: `state` brings the picked records and their setter, a
 * press hands that setter what `toggled` returns, and the title and ticks are then drawn from the
 * new value. The list comes from the caller too, with its loading and error flags and its
 * `refetch`, so this component fetches nothing itself.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Accordion, accordionField } from '@/components/lists/Accordion';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { Labelled } from '@/components/text/headings';
import type { ListState } from '@/core/lists';
import { getNames } from '@/core/named';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import type { Named } from '@/properties/data/propertiesList';
import { idsOf, toggled } from '../data/filters';
import { Choice } from './fields';

type MultiCheckboxSelectorProps = {
  label: string;
  list: ListState<Named>;
  /** Which records of the list can be picked. */
  isOffered: (id: number) => boolean;
  /** In the order of picking. */
  state: readonly [Named[], (picked: Named[]) => void];
};

/** Any number of choices from a few, which unfold under the field. */
export function MultiCheckboxSelector({ label, list, isOffered, state }: MultiCheckboxSelectorProps) {
  const { t } = useTranslation();
  const [picked, setPicked] = state;
  // Stays undefined until the list has data, which is different from an empty array. The failure
  // line tests `!offered`, so it shows only when there is nothing loaded to fall back on, and not
  // when a later request fails or when no loaded record passes `isOffered`.
  const offered = list.data?.filter(({ id }) => isOffered(Number(id)));
  // An empty selection is titled "All", so unticking the last record widens the choice in the
  // user's eyes instead of leaving a blank.
  return (
    <Labelled label={label}>
      <Accordion
        {...accordionField}
        label={label}
        title={picked.length > 0 ? getNames(picked) : t('All')}
        content={
          <View style={styles.panel}>
            <Loader isLoading={list.isLoading} style={styles.spinner} />
            {list.isError && !offered && <LoadFailedLine onRetry={list.refetch} />}
            {offered?.map(record => (
              <Choice
                key={record.id}
                title={record.name ?? t('na')}
                checked={idsOf(picked).includes(record.id)}
                onPress={() => setPicked(toggled(picked, record))}
              />
            ))}
          </View>
        }
      />
    </Labelled>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: rS(16),
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
    borderBottomStartRadius: rS(8),
    borderBottomEndRadius: rS(8),
    backgroundColor: KivoColors.backgroundColor,
  },
  spinner: { flex: 0, minHeight: 44 },
});
