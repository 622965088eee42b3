import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { ShadowView } from '@/components/frame/ShadowView';
import { ContactCallSection } from '@/components/people/ContactCallSection';
import { AppText } from '@/components/text/AppText';
import { CardHeading } from '@/components/text/headings';
import { SectionText } from '@/components/text/SectionText';
import { formatDate } from '@/core/dates';
import { capitalizeFirstLetter, leftToRight } from '@/core/format';
import { gutter, rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { roleName } from '@/data/contacts';
import type { ManagerRecord, OwnerRecord } from '../data/people';

export const SectionTitle = ({ title }: { title: string }) => (
  <CardHeading title={title} style={styles.title} />
);

/** A card of a profile, under its title. */
export const ProfileCard = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <View>
    {title && <SectionTitle title={title} />}
    <ShadowView hasMarginHorizontal hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      {children}
    </ShadowView>
  </View>
);

export type Fact = [label: string, value?: string | number | null];

type FactsProps = PropsWithChildren<{
  facts: Fact[];
  /** In place of "--". */
  absent?: string;
}>;

/** Labelled values, whole and two in a row. The children take the last place. */
export function Facts({ facts, absent, children }: FactsProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.facts}>
      {facts.map(([label, value], place) => (
        <View key={label} style={place % 2 ? styles.second : styles.first}>
          <SectionText
            title={label}
            subtitle={String(value ?? '') || (absent ?? t('na'))}
            noTitleLimit
            noSubtitleLimit
            customeSubtitleTextStyle={styles.value}
          />
        </View>
      ))}
      {children && <View style={styles.second}>{children}</View>}
    </View>
  );
}

/** With the month's English name, which an Arabic line would put out of order. */
export function englishDate(moment?: string | null, pattern = 'DD MMM-YYYY') {
  const date = formatDate(moment, pattern, 'en');
  return date && leftToRight(date);
}

type PersonalInformationProps =
  { type: 'Owners'; user: OwnerRecord } | { type: 'Managers'; user: ManagerRecord };

export function PersonalInformation({ type, user }: PersonalInformationProps) {
  const { t } = useTranslation();
  const { gender } = user;
  const [title, first]: [string, Fact] =
    type === 'Owners'
      ? [
          t('UserDetailsForm.Owner Details'),
          [t('ViewProfessional.PersonalInformation.memberSince'), englishDate(user.created_at)],
        ]
      : [
          t('ViewProfessional.PersonalInformation.personalInformation'),
          [t('contacts.roles.role'), roleName(user.role)],
        ];
  return (
    <ProfileCard title={title}>
      <ContactCallSection item={user} />
      <Facts
        facts={[
          first,
          [t('ViewProfessional.PersonalInformation.email'), user.email],
          [
            t('newProfile.edit.gender'),
            gender === 'male' || gender === 'female' ? t(`common.${gender}`) : capitalizeFirstLetter(gender),
          ],
          [t('UserDetailsForm.date'), formatDate(user.georgian_birthdate)],
          [t('newProfile.myFamily.idNumber'), user.national_id],
          [t('unitDetails.Nationality'), user.nationality?.Name],
        ]}
      />
    </ProfileCard>
  );
}

/** Leads to the communities and buildings of a manager or a professional. */
export function AssignPropertiesButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <ProfileCard>
      <AppText role="heading" variation="label">
        {t('ViewProfessional.AssignedProperties.assignedProperties')}
      </AppText>
      <ButtonWithArrow title={t('viewProperties')} onPress={onPress} />
    </ProfileCard>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: gutter },
  card: { gap: rV(14) },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: rV(14) },
  first: { width: '42%', paddingEnd: rS(8) },
  // E-mail addresses stand here.
  second: { width: '57%' },
  value: textStyles.label,
});
