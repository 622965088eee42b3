/*
 * Draws the inside of an alert: an icon, a title, an explanation and two buttons. The explanation
 * is the caller's subtitle or, failing that, a ready sentence chosen by `type`. The sentences are
 * built once, when the module loads, in Arabic for a right-to-left layout and in English
 * otherwise. Closing the alert is left to the callbacks.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rV, WP } from '@/core/theme/scale';
import { ExclamationInCircle } from '@/icons/general';

const explanation = IS_RTL
  ? (limits: string, missing: string) =>
      `للامتثال للوائح القانونية والسلامة، تفرض هذه المنشأة قيودًا على ${limits}. يرجى تحديث ${missing} في قسم الملف الشخصي لإكمال هذا الحجز`
  : (limits: string, missing: string) =>
      `To comply with legal and safety regulations, this facility has ${limits} limits. Please update your ${missing} in the profile section to complete this booking`;

/**
 * Each sentence takes two wordings, because Arabic attaches "your" to the noun while the English
 * template has it already. Both languages need the same keys, since `type` is derived from them.
 */
const explanations = IS_RTL
  ? {
      both: explanation('العمر والجنس', 'عمرك وجنسك'),
      age: explanation('العمر', 'عمرك'),
      gender: explanation('الجنس', 'جنسك'),
    }
  : {
      both: explanation('age and gender', 'age and gender'),
      age: explanation('age', 'age'),
      gender: explanation('gender', 'gender'),
    };

type AgeRequiredContentProps = {
  title?: string;
  /** Replaces the explanation of what is missing in the profile. */
  subtitle?: string;
  /**
   * Without `type` and `subtitle` the explanation stays blank. An empty `subtitle` still wins over
   * `type`, as only null and undefined fall through.
   */
  type?: keyof typeof explanations;
  buttonTitle?: string;
  onGoPress?: () => void;
  /**
   * Falls back to the translated "cancel"; `buttonTitle` has no such fallback, so the caller
   * should give it.
   */
  secondButtonTitle?: string;
  onCancelPress?: () => void;
};

/** The content of an alert that sends the user to fill in what is missing. */
export function AgeRequiredContent({
  title,
  subtitle,
  type,
  buttonTitle,
  onGoPress,
  secondButtonTitle,
  onCancelPress,
}: AgeRequiredContentProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.column}>
      <ExclamationInCircle />
      <AppText role="heading" variation="h4" style={styles.title}>
        {title}
      </AppText>
      <AppText variation="bodyText" style={styles.subtitle}>
        {subtitle ?? (type && explanations[type])}
      </AppText>
      <MainButton
        variation="textSolid"
        title={buttonTitle}
        onPress={onGoPress}
        styleButton={[styles.button, { marginTop: rV(30) }]}
      />
      <MainButton
        variation="textNoFill"
        title={secondButtonTitle ?? t('common.cancel')}
        onPress={onCancelPress}
        styleButton={[styles.button, { marginTop: rV(20) }]}
        styleTitle={{ color: KivoColors.kivo_text_primary }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  title: { marginTop: 20, marginBottom: 4, textAlign: 'center' },
  subtitle: { marginHorizontal: 30, textAlign: 'center' },
  button: { width: WP(80) },
});
