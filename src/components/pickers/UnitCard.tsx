import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { CheckBox } from '@/components/inputs/CheckBox';
import { AppImage } from '@/components/media/AppImage';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { AppText } from '@/components/text/AppText';
import { SectionText } from '@/components/text/SectionText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { BuildingIcon, OneBuildingIcon, SubTypeIcon } from '@/icons/property';
import { i18n } from '@/localization/i18n';

type Named = { name?: string | null } | null;

/** What the records of unit lists carry; lists name the fields in two ways. */
export type UnitFields = {
  photos?: { url?: string | null }[] | null;
  category?: Named;
  category_name?: string | null;
  type?: Named;
  type_name?: string | null;
  rf_community?: Named;
  community_name?: string | null;
  rf_building?: Named;
  building_name?: string | null;
};

export const getUnitType = ({ category, category_name, type, type_name }: UnitFields) =>
  [category?.name || category_name, type?.name || type_name].filter(Boolean).join('-');

type UnitCardProps = {
  name?: string | null;
  /** Category and type, joined by a hyphen. */
  type?: string;
  nameOFCommunity?: string | null;
  nameOFBuilding?: string | number | null;
  image?: string | null;
  checked?: boolean;
  onSelect?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A unit among those to choose from. Only its mark can be pressed. */
export function UnitCard({
  name,
  type = '',
  image,
  checked = false,
  onSelect,
  style,
  ...place
}: UnitCardProps) {
  const { t } = useTranslation();
  const none = t('na');
  const [category, ...further] = type.split('-');
  const subType = further.join('-');
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={[styles.card, style]}>
      <View style={styles.top}>
        <AppText variation="h5" style={styles.name}>
          {name}
        </AppText>
        <CheckBox aria-label={name ?? undefined} checked={checked} onPress={onSelect} />
      </View>
      <View style={styles.details}>
        <View style={styles.picture}>{image ? <AppImage source={image} /> : <DefaultNoImage />}</View>
        <View style={styles.facts}>
          <IconWithTitle
            icon={<SubTypeIcon width={rS(15)} height={rS(15)} />}
            title={t('properties.typeSubtype')}
            // The type's name is a key where the application has a text for it, and stays as it is elsewhere.
            subtitle={subType ? `${category} - ${i18n.t(subType as 'Apartment')}` : none}
          />
          <IconWithTitle
            icon={<BuildingIcon width={rS(17)} height={rS(17)} />}
            title={`${t('properties.nameOf')} ${t('properties.community')}`}
            subtitle={place.nameOFCommunity || none}
          />
          <IconWithTitle
            icon={<OneBuildingIcon width={rS(17)} height={rS(17)} />}
            title={`${t('properties.nameOf')} ${t('properties.building')}`}
            subtitle={String(place.nameOFBuilding || none)}
          />
        </View>
      </View>
    </ShadowView>
  );
}

const IconWithTitle = ({ icon, title, subtitle }: { icon: ReactNode; title: string; subtitle: string }) => (
  <View style={styles.fact}>
    <View style={styles.icon}>{icon}</View>
    <SectionText title={title} subtitle={subtitle} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginTop: rV(15),
    marginHorizontal: rS(17),
    borderWidth: 1,
    borderRadius: rS(16),
    borderColor: KivoColors.kivo_grey_200,
  },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginBottom: rV(8),
  },
  name: { flex: 1 },
  details: { flexDirection: 'row', gap: rS(12) },
  picture: { width: rS(112), height: rV(124), borderRadius: 10, overflow: 'hidden' },
  facts: { flex: 1, justifyContent: 'space-between' },
  fact: { flexDirection: 'row', gap: 8 },
  icon: { width: rS(18), alignItems: 'center', paddingTop: 2 },
});
