import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton, type MainButtonProps } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { NoDataContent, type NoDataContentProps } from '@/components/lists/NoDataContent';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';

// What the screens of one record are made of.

export const detailsContent = { gap: rV(16), padding: gutter, paddingBottom: rV(50) };

type HeadingWithLinkProps = { title: string; note?: string; link?: string; onPress: () => void };

/** Begins a part whose whole is on another screen. */
export function HeadingWithLink({ title, note, link, onPress }: HeadingWithLinkProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.heading}>
      <AppText role="heading" variation="mediumButton_black" style={styles.title}>
        {title}
        {!!note && <AppText variation="smallText">{` (${note})`}</AppText>}
      </AppText>
      <MainButton title={link ?? t('viewAll')} styleTitle={styles.link} onPress={onPress} />
    </View>
  );
}

/** Stands in place of a part that holds nothing. */
export const EmptyCard = (props: NoDataContentProps) => (
  <ShadowView hasPaddingHorizontal>
    <NoDataContent {...props} mainContainerStyle={styles.empty} />
  </ShadowView>
);

/** The one button at the foot; red where it ends something. */
export const FootButton = ({ isRed, ...button }: MainButtonProps & { isRed: boolean }) => (
  <BottomBar>
    <MainButton {...button} variation={isRed ? 'textBordered_red' : 'textBordered'} />
  </BottomBar>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  title: { flex: 1 },
  link: { ...textStyles.mediumButton, color: KivoColors.kivo_primary_main },
  empty: { flexGrow: 0, flexBasis: 'auto', paddingVertical: rV(20) },
});
