import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { GoBack } from '../components/GoBack';
import { PartForm } from '../components/PartForm';
import { PriceForm } from '../components/PriceForm';
import { isPartKind, type UnitEntry, unitEntries } from '../data/unitEntries';
import { netAreaIn } from '../data/unitForm';
import type { PropertyRoutes } from '../routes';

/** One part of a unit, or one price. */
export default function PropertiesAddUnitAddAdditionalDetails({
  route: { params },
}: ScreenProps<'PropertiesAddUnitAddAdditionalDetails'>) {
  return params?.form ? <Entry {...params} /> : <GoBack />;
}

function Entry({ type, form, index }: NonNullable<PropertyRoutes['PropertiesAddUnitAddAdditionalDetails']>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { title, list } = unitEntries[type];
  const entries: UnitEntry[] = form.getValues(list);
  const before = index === undefined ? undefined : entries[index];

  const save = (entry: UnitEntry) => {
    form.setValue(
      list,
      before ? entries.map(other => (other === before ? entry : other)) : [...entries, entry],
    );
    navigation.goBack();
  };

  return (
    <SafeView>
      <Header name={`${t('add')} ${t(title)}`} navigation={navigation} />
      {isPartKind(type) ? (
        <PartForm type={type} part={before} onSave={save} />
      ) : (
        <PriceForm type={type} entry={before} netArea={netAreaIn(form)} onSave={save} />
      )}
    </SafeView>
  );
}
