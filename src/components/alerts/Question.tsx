import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type ModalProps, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { MainButton, type MainButtonProps } from '@/components/buttons/MainButton';
import { MainText } from '@/components/text/MainText';
import { KivoFontFamily } from '@/core/theme/palette';
import { rF, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { Dialog } from './Dialog';

type QuestionCardProps = {
  picture: ReactNode;
  title?: string;
  text?: string;
  textStyle: StyleProp<TextStyle>;
  /** The main button; it says "Yes" unless it has a title. */
  answer: MainButtonProps;
  /** The button under it. */
  cancel?: Pick<MainButtonProps, 'title' | 'onPress' | 'styleTitle'>;
};

type QuestionProps = QuestionCardProps & Pick<ModalProps, 'visible' | 'animationType' | 'onRequestClose'>;

/** A card that asks one question. Only its buttons and the system's back control answer. */
export const Question = ({ picture, title, text, textStyle, answer, cancel, ...dialog }: QuestionProps) => (
  <Dialog {...dialog}>
    <QuestionCard {...{ picture, title, text, textStyle, answer, cancel }} />
  </Dialog>
);

/** The card alone, for a dialog or a sheet of the caller's. */
export function QuestionCard({ picture, title, text, textStyle, answer, cancel }: QuestionCardProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      {picture}
      <MainText style={styles.title} props={{ role: 'heading' }}>
        {title}
      </MainText>
      <MainText style={[styles.text, textStyle]}>{text}</MainText>
      <MainButton
        {...answer}
        title={answer.title ?? t('common.yes')}
        styleButton={[styles.button, answer.styleButton]}
      />
      {cancel && <MainButton variation="textNoFill" title={t('common.cancel')} {...cancel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: WP(85),
    alignItems: 'center',
    gap: rV(8),
    paddingTop: rV(24),
    paddingBottom: rV(12),
    borderRadius: 10,
    backgroundColor: theme.whiteColor,
  },
  title: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(20),
    color: theme.blackColor,
    textAlign: 'center',
    marginHorizontal: 16,
  },
  text: { fontSize: rF(14), textAlign: 'center', marginHorizontal: 16 },
  button: { width: '90%', height: rV(45), borderRadius: 10, marginTop: rV(12) },
});
