/*
 * Samples of the drop-down in its states: empty, chosen, failed, disabled, with custom cards and
 * drawn inline. An entry's props pass through a wrapper that holds the value and spreads them
 * last, so they replace its placeholder and the rest.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { AppDropDown, type DropDownOption } from './AppDropDown';
import type { UnitFields } from './UnitCard';

const cities = [
  { id: 1, name_en: 'Riyadh', name_ar: 'الرياض' },
  { id: 2, name_en: 'Jeddah', name_ar: 'جدة' },
  { id: 3, name_en: 'Dammam', name_ar: 'الدمام' },
  {
    id: 4,
    name_en: 'Madinah, near the airport and the station',
    name_ar: 'المدينة المنورة، بجوار المطار ومحطة القطار وطريق الهجرة السريع',
  },
];

/**
 * The second unit has no category, type, community or building, so the custom card is drawn with a
 * name alone too.
 */
const units: (DropDownOption & UnitFields)[] = [
  {
    id: 11,
    name: 'A-101',
    category: { name: 'Residential' },
    type: { name: 'Apartment' },
    rf_community: { name: 'مجمع الياسمين' },
    rf_building: { name: 'المبنى الأول' },
  },
  { id: 12, name: 'فيلا ١٢ بحي النرجس، الشارع الثاني' },
];

type Look = Partial<ComponentProps<typeof AppDropDown<DropDownOption, unknown>>>;

function DropDown({
  options = cities,
  start,
  ...look
}: Look & { options?: DropDownOption[]; start?: unknown }) {
  // The start is read on mounting; changing it later doesn't move the value.
  const [value, setValue] = useState<unknown>(start);
  return (
    <AppDropDown placeholder="اختر المدينة" state={[value, setValue]} data={{ data: options }} {...look} />
  );
}

export default {
  dropDown: () => <DropDown />,
  // The start is a string while the ids are numbers: "4" has to find the city with id 4.
  chosen: () => <DropDown start="4" title="city" />,
  wrong: () => <DropDown error={{ message: 'المدينة مطلوبة' }} />,
  disabled: () => <DropDown start={2} disabled />,
  onlyOption: () => <DropDown options={cities.slice(0, 1)} />,
  empty: () => <DropDown options={[]} />,
  units: () => <DropDown options={units} hasCustomItem placeholder="اختر الوحدة" />,
  inline: () => (
    <View style={{ minHeight: 260 }}>
      <DropDown viewing start={1} />
    </View>
  ),
  flatInline: () => (
    <View style={{ minHeight: 280 }}>
      <DropDown viewing customEdit start={1} />
    </View>
  ),
};
