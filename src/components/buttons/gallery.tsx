import { useState } from 'react';
import { View } from 'react-native';
import { IS_RTL } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { CalendarIcon } from '@/icons/controls';
import { PlusIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { AppButton } from './AppButton';
import { CustomNewFooter } from './CustomNewFooter';
import { FilterButton } from './FilterButton';
import { MainButton, type MainButtonProps } from './MainButton';
import { NavButtonWithArrow } from './NavButtonWithArrow';
import { Plus } from './Plus';
import { SelectedButton } from './SelectedButton';

const save = IS_RTL ? 'حفظ' : 'Save';
const long = IS_RTL
  ? 'إرسال الطلب إلى مقدم خدمات الصيانة المعتمد'
  : 'Send the request to the approved maintenance provider';
const variations = [
  'textSolid',
  'textFill',
  'textNoFill',
  'textBordered',
  'textBordered_red',
  'custom',
] as const;

const press = () => {};
const all = (props: Partial<MainButtonProps>) => (
  <View style={{ gap: 8 }}>
    {variations.map(variation => (
      <MainButton
        key={variation}
        variation={variation}
        title={`${save} · ${variation}`}
        onPress={press}
        {...props}
      />
    ))}
  </View>
);

const inFlow = { position: 'relative' } as const;
const categories = IS_RTL
  ? ['الكل', 'المطاعم', 'الصحة والجمال']
  : ['All', 'Restaurants', 'Health and beauty'];

function Chips() {
  const [chosen, setChosen] = useState(0);
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {categories.map((title, index) => (
        <SelectedButton
          key={title}
          title={title}
          icon={
            index
              ? `${window.location.origin}/assets/assets/images/house@3x.webp?unstable_path=.%2Fassets%2Fimages%2Fhouse@3x.webp`
              : IMAGES.store
          }
          noIcons={index === 2}
          selectedProp={index === chosen}
          onPress={() => setChosen(index)}
        />
      ))}
    </View>
  );
}

export default {
  MainButton: all({}),
  'MainButton disabled': all({ disabled: true }),
  'MainButton loading': all({ loading: true }),
  'MainButton long, with icons': all({
    title: long,
    buttonIcon: <PlusIcon />,
    otherButtonIcon: <PlusIcon />,
  }),
  'MainButton pair': (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      <MainButton variation="textNoFill" title={save} styleButton={{ flex: 1 }} />
      <MainButton variation="textFill" title={long} styleButton={{ flex: 1 }} />
    </View>
  ),
  AppButton: (
    <View style={{ marginHorizontal: -12 }}>
      <AppButton title={save} Bcolor={theme.primaryColor} Tcolor="white" onPress={press} />
      <AppButton title={save} Bcolor={theme.primaryColor} Tcolor="white" rounded={8} />
      <AppButton title={save} Bcolor={theme.primaryColor} Tcolor="white" loading />
      <AppButton title={save} Bcolor={theme.primaryColor} Tcolor="white" isDisabled />
      <AppButton title={save} Bcolor="transparent" Tcolor={theme.primaryColor} />
      <AppButton title={long} Bcolor={theme.primaryColor} Tcolor="white" />
      <View style={{ flexDirection: 'row' }}>
        <AppButton
          half
          customMargin={8}
          title={save}
          Bcolor={theme.primaryOverlay}
          Tcolor={theme.primaryColor}
        />
        <AppButton half customMargin={8} title={save} Bcolor={theme.primaryColor} Tcolor="white" />
      </View>
    </View>
  ),
  FilterButton: (
    <View style={{ flexDirection: 'row', gap: 8, minHeight: 45 }}>
      <FilterButton />
      <FilterButton variation="full" icon="filterTriangle" />
      <FilterButton variation="filter" title="common.filter" />
    </View>
  ),
  SelectedButton: <Chips />,
  CustomNewFooter: (
    <View style={{ marginHorizontal: -12 }}>
      <CustomNewFooter onSavePress={press} onCancelPress={press} style={inFlow} />
      <CustomNewFooter onSavePress={press} style={inFlow} />
      <CustomNewFooter loading saveLabel={save} cancelLable={save} onCancelPress={press} style={inFlow} />
    </View>
  ),
  Plus: (
    <View style={{ height: 90 }}>
      <Plus onPress={press} />
    </View>
  ),
  NavButtonWithArrow: (
    <>
      <NavButtonWithArrow title={save} subtitle={long} onPress={press} />
      <NavButtonWithArrow title={long} icon={<CalendarIcon />} onPress={press} />
    </>
  ),
};
