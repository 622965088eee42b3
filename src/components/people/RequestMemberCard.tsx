/*
 * Puts an optional heading over a person's row, with a picture and a call button that can each be
 * switched off. It only passes values on: PersonRow leaves out an empty title or subtitle by
 * itself.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { CallMember } from './CallMember';
import { PersonRow, Portrait } from './PersonRow';

type RequestMemberCardProps = {
  /** The person's part in the matter, above the row. */
  label?: string;
  title?: string | null;
  subtitle?: string | null;
  image?: string | null;
  /**
   * Off, there is no picture at all. On, a missing `image` is still drawn, as the outline of a
   * person.
   */
  hasImage?: boolean;
  hasCall?: boolean;
  /**
   * Goes to the call button and is not shown as text; a caller who wants it read passes it as
   * `subtitle` as well.
   */
  phoneNumber?: string | null;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Somebody who has a part in a request. */
export const RequestMemberCard = ({
  label,
  title,
  subtitle,
  image,
  hasImage = true,
  hasCall = true,
  phoneNumber,
  containerStyle,
}: RequestMemberCardProps) => (
  <View style={[styles.block, containerStyle]}>
    {!!label && (
      <AppText role="heading" variation="smallText">
        {label}
      </AppText>
    )}
    <PersonRow
      picture={hasImage && <Portrait url={image} />}
      title={title}
      subtitle={subtitle}
      subtitleStyle={textStyles.caption}
      actions={hasCall && <CallMember phoneNumber={phoneNumber} />}
    />
  </View>
);

const styles = StyleSheet.create({ block: { alignSelf: 'stretch', gap: 4, marginTop: rV(12) } });
