/*
 * Lays out a person with up to two buttons, or with a radio mark when the card is one of several
 * to choose from. A visitor is drawn with initials and can only be called; anybody else gets a
 * portrait and a message button too. The card holds no state: the choice comes in as `data` and
 * `id`, and a press goes out through `onPressCheck`. The buttons are handed to PersonRow as
 * actions, so pressing one doesn't choose the row.
 */
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { type ChoiceValue, isSameChoice } from '@/components/inputs/ChoiceMark';
import { KivoColors } from '@/core/theme/palette';
import { MessageIcon, PhoneIconOutline } from '@/icons/general';
import { Avatar } from './Avatar';
import { CallMember, callUser } from './CallMember';
import { PersonRow, Portrait } from './PersonRow';

type RoundButtonProps = PropsWithChildren<{ label: string; onPress?: () => void }>;

/**
 * The icon arrives as children within the spread props. It has no text, so `label` is what a
 * screen reader says.
 */
const RoundButton = ({ label, ...props }: RoundButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={label}
    hitSlop={4}
    style={styles.round}
    {...props}
  />
);

type OwnerContactsCardProps = {
  title?: string | null;
  subtitle?: { name?: string | null } | null;
  /** The initials of `name` stand in place of the picture, and there is no message button. */
  isVisitor?: boolean;
  /**
   * Used for the initials of a visitor alone; the line that is read comes from `title`.
   */
  name?: string | null;
  /**
   * This, `isOnline` and `styleImage` have no effect on a visitor, who has no portrait.
   */
  imageURL?: string | null;
  isOnline?: boolean;
  /**
   * Without a number the call button is left out, whichever form it has.
   */
  phoneNumber?: string | null;
  /** The call button is wide and has a title. */
  hasCallText?: boolean;
  /** Off: neither buttons nor the radio. */
  showIcons?: boolean;
  isRadio?: boolean;
  /** The id that is chosen. */
  data?: ChoiceValue;
  /**
   * The card's own id. It is matched to `data` by isSameChoice, so 7 and '7' mark the card as
   * chosen.
   */
  id?: ChoiceValue;
  /**
   * Makes the row pressable even where no radio is shown; without it the person is plain content.
   */
  onPressCheck?: () => void;
  /** A press on the message button. */
  comingSoonModalSetter?: () => void;
  styleContainer?: StyleProp<ViewStyle>;
  styleImage?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  styleSubtitle?: StyleProp<TextStyle>;
};

/** A person to call, or one of several to choose. */
export function OwnerContactsCard({
  isVisitor = false,
  phoneNumber,
  hasCallText = false,
  showIcons = true,
  isRadio = false,
  ...props
}: OwnerContactsCardProps) {
  const { t } = useTranslation();
  const call = hasCallText ? (
    <CallMember phoneNumber={phoneNumber} />
  ) : (
    <RoundButton label={`${t('common.call')} ${phoneNumber}`} onPress={() => callUser(phoneNumber)}>
      <PhoneIconOutline width={16} height={16} />
    </RoundButton>
  );

  return (
    <PersonRow
      picture={
        isVisitor ? (
          <Avatar text={props.name ?? ''} />
        ) : (
          <Portrait url={props.imageURL} isActive={props.isOnline} style={props.styleImage} />
        )
      }
      title={props.title}
      subtitle={props.subtitle?.name}
      actions={
        showIcons && (
          <>
            {!!phoneNumber && call}
            {!isVisitor && (
              <RoundButton label={t('common.message')} onPress={() => props.comingSoonModalSetter?.()}>
                <MessageIcon />
              </RoundButton>
            )}
          </>
        )
      }
      onPress={props.onPressCheck}
      choice={
        showIcons && isRadio ? { role: 'radio', checked: isSameChoice(props.data, props.id) } : undefined
      }
      style={props.styleContainer}
      titleStyle={props.styleTitle}
      subtitleStyle={props.styleSubtitle}
    />
  );
}

const styles = StyleSheet.create({
  round: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_10,
  },
});
