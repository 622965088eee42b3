import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type ColorValue,
  type ModalProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { MainButton, type MainButtonProps } from '@/components/buttons/MainButton';
import { MainText } from '@/components/text/MainText';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { XIconInCircle } from '@/icons/general';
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

function QuestionCard({ picture, title, text, textStyle, answer, cancel }: QuestionCardProps) {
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

type ConfirmationCardProps = Partial<Pick<QuestionCardProps, 'picture' | 'title' | 'text'>> & {
  /** In place of "Yes". */
  answer?: string;
  answerColor?: ColorValue;
  /** In place of "Cancel". */
  refusal?: string;
  /** Of the text and of the refusal. */
  ink?: ColorValue;
  isLoading?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

/** The card that asks before a change, in a dialog or a sheet of the caller's. Unless told otherwise, it warns in red. */
export function ConfirmationCard({
  picture = <XIconInCircle />,
  answer,
  answerColor = KivoColors.kivo_system_error_main,
  refusal,
  ink = KivoColors.kivo_text_primary,
  isLoading,
  onConfirm,
  onCancel,
  ...texts
}: ConfirmationCardProps) {
  const { t } = useTranslation();
  return (
    <QuestionCard
      {...texts}
      picture={picture}
      textStyle={{ color: ink }}
      answer={{
        variation: 'textSolid',
        title: answer,
        loading: isLoading,
        onPress: onConfirm,
        styleButton: { backgroundColor: answerColor },
      }}
      cancel={{ title: refusal ?? t('common.cancel'), onPress: onCancel, styleTitle: { color: ink } }}
    />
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
