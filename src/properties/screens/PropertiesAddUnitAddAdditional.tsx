import { useNavigation } from '@react-navigation/native';
import { useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { NoDataContent } from '@/components/lists/NoDataContent';
import type { ScreenProps } from '@/core/navigation';
import { pageContent } from '@/core/theme/sharedStyles';
import { AddAdditionalCard } from '../components/AddAdditionalCard';
import { GoBack } from '../components/GoBack';
import { type UnitEntry, unitEntries } from '../data/unitEntries';
import { netAreaIn } from '../data/unitForm';
import type { PropertyRoutes } from '../routes';

/** The parts of a unit, or what it costs, as its form holds them. */
export default function PropertiesAddUnitAddAdditional({
  route: { params },
}: ScreenProps<'PropertiesAddUnitAddAdditional'>) {
  return params?.form ? <Entries {...params} /> : <GoBack />;
}

function Entries({ type, form }: NonNullable<PropertyRoutes['PropertiesAddUnitAddAdditional']>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { title, list, most } = unitEntries[type];
  const entries: UnitEntry[] = useWatch({ control: form.control, name: list });
  const open = (index?: number) =>
    navigation.navigate('PropertiesAddUnitAddAdditionalDetails', { type, form, index });

  return (
    <SafeView>
      <Header name={`${t('add')} ${t(title)}`} navigation={navigation} />
      <ScrollableView customBottomPadding={100}>
        <View style={pageContent}>
          {entries.map((entry, index) => (
            <AddAdditionalCard
              // biome-ignore lint/suspicious/noArrayIndexKey: new entries have no id, and a card keeps no state
              key={index}
              type={type}
              item={entry}
              netArea={netAreaIn(form)}
              onEdit={() => open(index)}
              onDelete={() =>
                form.setValue(
                  list,
                  entries.filter(other => other !== entry),
                  { shouldValidate: true },
                )
              }
            />
          ))}
          {entries.length === 0 && <NoDataContent type="noTypes" hasButton={false} />}
        </View>
      </ScrollableView>
      {entries.length < most && <Plus onPress={() => open()} />}
    </SafeView>
  );
}
