import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import {
  type FieldValues,
  type Path,
  type PathValue,
  type UseFormReturn,
  useController,
} from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import type { FromServer } from '@/core/records';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { isMapPosition, type MapPosition } from '@/data/position';
import { getArrow } from '@/icons/marketplace';

type LocationPickerProps<Values extends FieldValues> = {
  /** Holds the position in its field "map". */
  form: UseFormReturn<Values>;
  /** Above the field. */
  title?: string;
  placeholder?: string;
  /** In place of the position's address. */
  text?: string;
  /** Where it is as long as nobody has chosen a position: that of what it stands in. */
  surroundings?: FromServer<MapPosition> | null;
};

/** The field of a form that holds a position. The map comes back to the form's screen with the chosen one. */
export function LocationPicker<Values extends FieldValues & { map: MapPosition | null }>({
  form: { control, setValue },
  title,
  placeholder,
  text,
  surroundings,
}: LocationPickerProps<Values>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const {
    field,
    fieldState: { error },
  } = useController({ control, name: 'map' as Path<Values> });
  const position: MapPosition | null = field.value;
  const chosen = (params as { position?: MapPosition } | undefined)?.position;

  const choose = useEffectEvent(field.onChange);
  useEffect(() => {
    if (chosen) choose(chosen);
  }, [chosen]);
  const take = useEffectEvent((place: MapPosition) =>
    setValue('map' as Path<Values>, place as PathValue<Values, Path<Values>>, { shouldValidate: !!error }),
  );
  useEffect(() => {
    if (!position && isMapPosition(surroundings)) take(surroundings);
  }, [position, surroundings]);

  const label = title ?? t('location');
  const address = text ?? position?.formattedAddress;
  return (
    <View>
      <AppText variation="smallText" style={styles.title}>
        {label}
      </AppText>
      <Pressable
        role="button"
        aria-label={[label, address].filter(Boolean).join(', ')}
        onPress={() => navigation.navigate('GoogleMap', { location: position, prevScreenName: name })}
        style={[styles.field, error && styles.wrong]}
      >
        <AppText variation="mediumText" numberOfLines={1} style={[styles.address, !address && styles.none]}>
          {address || placeholder || t('GoogleMap.selectLocation')}
        </AppText>
        {getArrow({ color: KivoColors.kivo_grey_800 })}
      </Pressable>
      <ErrorText error={error} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: rV(8) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(8),
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  wrong: { borderColor: KivoColors.kivo_system_error_main },
  error: { marginTop: 4 },
  address: { flex: 1 },
  none: { color: KivoColors.kivo_grey_600 },
});
