/*
 * Turns a contact record into a list row that does one of two jobs: it opens the person and offers
 * a call, or, with `showSelector`, it toggles them in a selection. The selection lives with the
 * caller, who passes the ids in and is told of a press through callbacks. PersonRow does the
 * layout; the code here decides the second line, the press, the mark and the tags for family and
 * invitation.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { isSameChoice } from '@/components/inputs/ChoiceMark';
import { AppText } from '@/components/text/AppText';
import { getNames } from '@/core/named';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { theme } from '@/core/theme/theme';
import { type ContactSummary, familyRelation, isSet, roleName } from '@/data/contacts';
import { Avatar } from './Avatar';
import { CallMember } from './CallMember';
import { PersonRow, Portrait } from './PersonRow';

/**
 * The two digits after the primary colour are its alpha: hex 50 is 80 of 255, about 31 percent.
 * This needs `theme.primaryColor` to be a six-digit hex colour.
 */
const tags = {
  family: { color: theme.primaryColor, backgroundColor: `${theme.primaryColor}50` },
  accepted: {
    color: KivoColors.kivo_system_success_darker,
    backgroundColor: KivoColors.kivo_system_success_lighter,
  },
  invited: { color: KivoColors.kivo_grey_800, backgroundColor: KivoColors.kivo_grey_200 },
};

const Tag = ({ kind, text }: { kind: keyof typeof tags; text: string }) => (
  <View style={[styles.tag, { backgroundColor: tags[kind].backgroundColor }]}>
    <AppText variation="caption" style={{ color: tags[kind].color }}>
      {text}
    </AppText>
  </View>
);

/**
 * Tests for null and not for emptiness, so a job title of '' wins over the role and the row shows
 * no second line.
 */
function subtitleOf({ job_title, role, units }: ContactSummary) {
  if (job_title != null) return job_title;
  if (role != null) return roleName(role);
  return getNames(units ?? []);
}

type ContactCardItemProps<Contact> = {
  item?: Contact | null;
  onPress?: () => void;
  /** The row stands in a list of deactivated accounts. */
  isNotActive?: boolean;
  /** Says whether the person has accepted the invitation. */
  hasInvitedStatus?: boolean;
  /** A press adds the person to a selection, or takes them out of it. */
  showSelector?: boolean;
  /** The ids that are selected. */
  inviteList?: readonly number[];
  updateInviteList?: (id: number) => void;
  setSelectedData?: (item: Contact) => void;
};

/** A person in a list of contacts. */
export function ContactCardItem<Contact extends ContactSummary>({
  item,
  onPress,
  isNotActive = false,
  hasInvitedStatus = false,
  showSelector = false,
  inviteList = [],
  updateInviteList,
  setSelectedData,
}: ContactCardItemProps<Contact>) {
  const { t } = useTranslation();
  // Stays below the hook, which has to run on every render. The empty view keeps the margin and
  // padding of a row.
  if (!item) return <View style={styles.row} />;

  // Takes the place of `onPress` while selecting. The id is reported before the whole record, and
  // either callback may be missing.
  const select = () => {
    updateInviteList?.(item.id);
    setSelectedData?.(item);
  };
  // Compared through isSameChoice because an id may come as a number or a text: 7 and '7' count as
  // the same person.
  const checked = inviteList.some(id => isSameChoice(id, item.id));
  // Falsy for somebody who is no family member and also for a relation that familyRelation doesn't
  // know, and then no family tag is drawn.
  const relation = isSet(item.is_family_member) && familyRelation(item.relation);
  const showsInvitation = hasInvitedStatus && !isNotActive;

  return (
    <PersonRow
      picture={
        <Portrait
          url={item.image}
          fallback={<Avatar text={item.name || 'NA'} />}
          isActive={isSet(item.active)}
        />
      }
      title={item.name}
      titleLines={2}
      subtitle={isNotActive ? t('contacts.tenant.deactivated') : subtitleOf(item)}
      subtitleLines={1}
      subtitleStyle={[textStyles.mediumText, isNotActive && styles.deactivated]}
      onPress={showSelector ? select : onPress}
      choice={showSelector && !isNotActive ? { role: 'checkbox', checked } : undefined}
      actions={!showSelector && !isNotActive && <CallMember phoneNumber={item.phone_number} />}
      style={styles.row}
    >
      {(relation || showsInvitation) && (
        <View style={styles.tags}>
          {relation && <Tag kind="family" text={t(relation.localization)} />}
          {showsInvitation &&
            (isSet(item.accepted_invite) ? (
              <Tag kind="accepted" text={t('contacts.accept')} />
            ) : (
              <Tag kind="invited" text={t('contacts.noAccept')} />
            ))}
        </View>
      )}
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: 10, paddingVertical: 4 },
  deactivated: { color: KivoColors.kivo_grey_500 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 2 },
  tag: { paddingHorizontal: rS(10), paddingVertical: 3, borderRadius: 20 },
});
