import { StyleSheet, View } from 'react-native';
import { AppImage } from '@/components/media/AppImage';
import { rS, rV } from '@/core/theme/scale';
import { fullNameOf, type PersonName } from '@/data/contacts';
import { CallMember } from './CallMember';
import { Nobody, PersonRow, Portrait } from './PersonRow';

type ContactDetailsProps = {
  item?: (PersonName & { image?: string | null; phone_number?: string | null }) | null;
  /** In place of the item's name. */
  title?: string | null;
  /** In place of the item's phone number; an empty text leaves the line out. */
  subtitle?: string | null;
  /** In place of the item's picture. */
  imageUrl?: string | null;
  showCallButton?: boolean;
  /** Without a logo it is drawn as a building. */
  isCompany?: boolean;
};

/** Who a card is about: a person or a company. */
export function ContactDetails({ item, title, subtitle, imageUrl, ...props }: ContactDetailsProps) {
  if (!item) {
    return (
      <View style={styles.row}>
        <Nobody />
      </View>
    );
  }
  return (
    <PersonRow
      picture={
        <Portrait
          url={imageUrl || item.image}
          fallback={props.isCompany ? <AppImage /> : undefined}
          size={rS(50)}
        />
      }
      title={title || fullNameOf(item)}
      subtitle={subtitle ?? item.phone_number}
      actions={props.showCallButton && <CallMember phoneNumber={item.phone_number} />}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { marginBottom: rV(16) } });
