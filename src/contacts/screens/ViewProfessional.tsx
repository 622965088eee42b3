import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { ContactCallSection } from '@/components/people/ContactCallSection';
import { AppText } from '@/components/text/AppText';
import { formatNumbers } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { AbilitySubjects, useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { ContactProfile } from '../components/ContactProfile';
import { AssignPropertiesButton, englishDate, Facts, ProfileCard } from '../components/profileSections';
import { Stars } from '../components/Stars';
import { type ProfessionalRecord, useProfessionalDetails } from '../data/people';

export default function ViewProfessional({ route, navigation }: ScreenProps<'ViewProfessional'>) {
  const { t } = useTranslation();
  const { id, rate } = route.params.item;
  const professional = useProfessionalDetails({ profID: id });
  const isUnrated = rate != null && Number(rate) === 0;

  return (
    <ContactProfile
      title={t('common.professionalDetails')}
      type="professionals"
      query={professional}
      mayManage={useAbility().can('UPDATE', AbilitySubjects.MAINTENANCE_SUBJECT)}
      onEdit={user => navigation.navigate('CreateProfessional', { user })}
    >
      {user => (
        <>
          <PersonalInformation user={user} />
          {!isUnrated && (
            <View style={styles.ratings}>
              <NavButtonWithArrow
                title={t('ViewProfessional.ratingAndReviews')}
                subtitle={t('ViewProfessional.ratingAndReviewsSubtitle')}
                onPress={() => navigation.navigate('RatingAndReviews', { id })}
              />
            </View>
          )}
          {user.selects && (
            <AssignPropertiesButton onPress={() => navigation.navigate('AssignedProperties', { id })} />
          )}
          <RequestsHistory user={user} />
          <TotalEarnings user={user} />
        </>
      )}
    </ContactProfile>
  );
}

type SectionProps = { user: ProfessionalRecord };

function PersonalInformation({ user }: SectionProps) {
  const { t } = useTranslation(undefined, { keyPrefix: 'ViewProfessional.PersonalInformation' });
  const rate = Number(user.rate) || 0;
  return (
    <ProfileCard title={t('personalInformation')}>
      <ContactCallSection item={user} subtitle={user.job_title} />
      <Facts
        facts={[
          [t('memberSince'), englishDate(user.created_at)],
          [t('email'), user.email],
          [t('lastActive'), englishDate(user.last_login_at, 'DD MMM-YYYY, hh:mm\u00A0A')],
        ]}
      >
        <AppText variation="caption">{t('rating')}</AppText>
        <View style={styles.rate}>
          <Stars rate={rate} size={15} />
          <AppText variation="label">{rate}</AppText>
        </View>
      </Facts>
    </ProfileCard>
  );
}

function RequestsHistory({ user: { request_details: counts } }: SectionProps) {
  const { t } = useTranslation(undefined, { keyPrefix: 'ViewProfessional.RequestHistory' });
  return (
    <ProfileCard>
      <AppText role="heading" variation="label">
        {t('title')}
      </AppText>
      <Facts
        facts={[
          [t('requestsRecieved'), counts?.request_recieved ?? 0],
          [t('requestsDeclined'), counts?.request_decline ?? 0],
          [t('requestsAccepted'), counts?.request_accept ?? 0],
          [t('requestsCompleted'), counts?.request_complete ?? 0],
        ]}
      />
    </ProfileCard>
  );
}

function TotalEarnings({ user }: SectionProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.earnings}>
      <AppText variation="mediumButton_black">{t('requests.totalEarning')}</AppText>
      <AppText variation="h4" style={styles.amount}>
        {`${formatNumbers(user.total_earning ?? 0)} ${t('dashboard.sar')}`}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  // The card brings a space of its own.
  ratings: { marginHorizontal: gutter, marginBottom: -rV(20) },
  rate: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  earnings: {
    alignItems: 'flex-start',
    gap: rV(6),
    marginHorizontal: gutter,
    padding: rS(17),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  amount: { color: KivoColors.kivo_primary_main },
});
