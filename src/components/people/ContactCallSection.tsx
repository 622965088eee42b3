/*
 * Draws one contact as a row: the picture with a dot for an active account, the name, a subtitle
 * that the caller supplies, and a call button that can be left out. Without an item, the
 * placeholder of Nobody stands there instead.
 */
import { textStyles } from '@/core/theme/textStyles';
import { type ContactSummary, isSet } from '@/data/contacts';
import { CallMember } from './CallMember';
import { Nobody, PersonRow, Portrait } from './PersonRow';

type ContactCallSectionProps = {
  item?: Pick<ContactSummary, 'name' | 'image' | 'active' | 'phone_number'> | null;
  subtitle?: string | null;
  hasCallIcon?: boolean;
};

/** A person, whether their account is active, and the button that calls them. */
export function ContactCallSection({ item, subtitle, hasCallIcon = true }: ContactCallSectionProps) {
  if (!item) return <Nobody />;
  return (
    <PersonRow
      picture={<Portrait url={item.image} isActive={isSet(item.active)} />}
      title={item.name}
      subtitle={subtitle}
      subtitleStyle={textStyles.mediumText}
      actions={hasCallIcon && <CallMember phoneNumber={item.phone_number} />}
    />
  );
}
