/*
 * Loads one suggestion by the id in the route and lays it out as a card, a description, an
 * optional picture and the person who sent it. Only the id is taken from the route, so a row of
 * the list and a push message lead to the same page. The page is drawn from the first render on,
 * with placeholders wherever data has not arrived.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ShadowView } from '@/components/frame/ShadowView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AttachmentCard } from '@/components/media/AttachmentCard';
import { Avatar } from '@/components/people/Avatar';
import { CallMember } from '@/components/people/CallMember';
import { PersonRow } from '@/components/people/PersonRow';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { RowText } from '@/components/text/RowText';
import { isNotFound } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { gutter, rV } from '@/core/theme/scale';
import { useSuggestionDetailsData } from '../data/suggestions';

/** One suggestion, with where and from whom it comes. */
export default function SuggestionDetails({ route, navigation }: ScreenProps<'SuggestionDetails'>) {
  const { t } = useTranslation();
  const { t: label } = useTranslation('translation', { keyPrefix: 'suggestions.suggestionDetails' });
  // The route type lets the id be absent, so the hook and the ticket row get an empty string
  // instead of undefined.
  const { id = '' } = route.params.suggestion;
  // The error is used twice: a not-found error marks the whole view as missing, and an error
  // without data shows the retry line. When a later refetch fails, the data already held stays on
  // the page without that line.
  const { data, error, isError, refetch } = useSuggestionDetailsData(id);
  // Before the first answer data is undefined; the empty object keeps this destructuring from
  // throwing and leaves each field undefined.
  const { title, date, description, unit, images, initiator } = data ?? {};
  // The || also catches an empty result, which ?? would let through: "  " trims to "" and becomes
  // the "na" text, while " A1 " becomes "A1".
  const orNone = (value?: string | null) => value?.trim() || t('na');

  return (
    <SafeView isMissing={isNotFound(error)}>
      <Header name={label('header')} navigation={navigation} />
      <ScrollView contentContainerStyle={styles.page}>
        {isError && !data && <LoadFailedLine onRetry={refetch} />}
        <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
          <RowText leftTitle={label('title')} leftSubtitle={title} noLeftSubtitleLimit />
          <RowText
            leftTitle={label('ticketID')}
            leftSubtitle={id}
            rightTitle={label('creationDate')}
            rightSubtitle={date}
          />
          <RowText
            leftTitle={label('communityName')}
            leftSubtitle={orNone(unit?.community?.name)}
            rightTitle={label('buildingName')}
            rightSubtitle={orNone(unit?.building?.name)}
          />
          <RowText leftTitle={label('unitNumber')} leftSubtitle={orNone(unit?.name)} />
        </ShadowView>
        <Titled title={label('description')}>
          <AppText variation="mediumText">{orNone(description)}</AppText>
        </Titled>
        {!!images?.url && (
          <AttachmentCard
            images={[{ id: 0, url: images.url, name: images.name ?? '' }]}
            containerStyle={styles.attachment}
          />
        )}
        <Titled title={label('tenantDetails')}>
          <PersonRow
            picture={<Avatar text={initiator?.name ?? null} />}
            title={orNone(initiator?.name)}
            subtitle={orNone(initiator?.full_phone_number)}
            actions={<CallMember phoneNumber={initiator?.full_phone_number} />}
          />
        </Titled>
      </ScrollView>
    </SafeView>
  );
}

/**
 * The gap of the page already parts the sections, so the attachment asks for no top margin of its
 * own.
 */
const styles = StyleSheet.create({
  page: { gap: rV(20), padding: gutter },
  card: { gap: rV(12) },
  attachment: { marginTop: 0 },
});
