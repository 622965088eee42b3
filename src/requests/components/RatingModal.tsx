import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/buttons/IconButton';
import { MainButton } from '@/components/buttons/MainButton';
import { withToggled } from '@/components/inputs/ChoiceMark';
import { initialsOf } from '@/components/people/Avatar';
import { closeSheet, openSheet, SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { parseArabic, rounded } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';
import { roleName } from '@/data/contacts';
import { StarIcon } from '@/icons/general';
import { otherTag, ratingTags, useAddRating } from '../data/rating';
import type { ServiceRequestRecord } from '../data/requests';
import { TextBox } from './TextBox';

const { kivo_primary_main, kivo_grey_200, white } = KivoColors;
const stars = [1, 2, 3, 4, 5];

/** The resident's word on a professional's work. What was chosen stays while the sheet is closed. */
export function RatingModal({ request, isDue }: { request: ServiceRequestRecord; isDue: boolean }) {
  const { t } = useTranslation();
  const id = `${SHEET_TYPES.RATE_MODAL} ${request.id}`;
  const close = () => closeSheet(id);
  useEffect(() => {
    void (isDue ? openSheet(id) : closeSheet(id));
  }, [isDue, id]);

  const [rate, setRate] = useState(0);
  const [chosen, setChosen] = useState<number[]>([]);
  const [reason, setReason] = useState('');
  const rating = useAddRating();

  const asksReason = chosen.includes(otherTag.id);
  const lacksReason = asksReason && !reason.trim();
  const toggle = (id: number) => setChosen(withToggled(chosen, id).sort());

  const submit = () =>
    rating.mutate({
      body: {
        rate,
        user_id: request.assignee?.id,
        rf_request_id: request.id,
        tags: chosen,
        comment: asksReason ? reason.trim() : undefined,
      },
      onSuccess: close,
    });

  return (
    <SheetModal id={id} gestureEnabled={false}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Professional assignee={request.assignee} />
        <AppText role="heading" variation="mediumButton_black" style={styles.centred}>
          {t('requests.rateExp')}
        </AppText>
        <View role="radiogroup" aria-label={t('requests.rateExp')} style={styles.choices}>
          {stars.map(star => (
            <Pressable
              key={star}
              role="radio"
              aria-label={`${star} / ${stars.length}`}
              aria-checked={star === rate}
              hitSlop={4}
              onPress={() => setRate(star)}
            >
              <StarIcon
                width={38}
                height={38}
                fill={star <= rate ? KivoColors.rating_orange : kivo_grey_200}
              />
            </Pressable>
          ))}
        </View>
        <AppText role="heading" variation="mediumButton_black" style={styles.centred}>
          {t('requests.whichBetter')}
        </AppText>
        <View style={styles.choices}>
          {ratingTags.map(({ id, name }) => (
            <Pressable
              key={id}
              role="checkbox"
              aria-checked={chosen.includes(id)}
              hitSlop={4}
              onPress={() => toggle(id)}
              style={[styles.chip, chosen.includes(id) && styles.filled]}
            >
              <AppText variation="smallText" style={chosen.includes(id) ? styles.onFill : styles.onWhite}>
                {name}
              </AppText>
            </Pressable>
          ))}
        </View>
        {asksReason && (
          <TextBox
            placeholder={t('booking.typeYourReason')}
            state={[reason, text => setReason(parseArabic(text))]}
            errorMessage={lacksReason ? t('requests.ratingReasonRequired') : undefined}
          />
        )}
        <MainButton
          variation="textSolid"
          title={t('common.submit')}
          disabled={!rate || lacksReason}
          loading={rating.isPending}
          onPress={submit}
        />
        <CloseButton onPress={close} style={styles.cross} />
      </ScrollView>
    </SheetModal>
  );
}

function Professional({ assignee }: Pick<ServiceRequestRecord, 'assignee'>) {
  const { t } = useTranslation();
  const notSet = t('common.notSet');
  const name = assignee?.name || notSet;
  const role = roleName(assignee?.role?.slice(0, -1), '');
  return (
    <View style={styles.person}>
      <View aria-hidden style={styles.circle}>
        <AppText variation="h4">{initialsOf(`${name} ${notSet.split(' ').at(-1)}`)}</AppText>
      </View>
      <View style={[styles.pill, styles.filled]}>
        <StarIcon width={12} height={12} fill={white} />
        <AppText variation="smallButton" style={styles.onFill}>
          {rounded(Number(assignee?.rate) || 0, 1)}
        </AppText>
      </View>
      <AppText variation="h5" style={[styles.centred, styles.name]}>
        {name}
      </AppText>
      {!!role && <AppText variation="smallText">{role}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, padding: gutter },
  cross: { position: 'absolute', top: gutter, end: gutter },
  centred: { textAlign: 'center' },
  person: { alignItems: 'center', gap: 2 },
  circle: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: KivoColors.kivo_grey_100,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: -14,
    marginBottom: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
  },
  name: { textTransform: 'capitalize' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  chip: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: rS(14),
    borderWidth: 1,
    borderRadius: 18,
    borderColor: kivo_grey_200,
  },
  filled: { borderColor: kivo_primary_main, backgroundColor: kivo_primary_main },
  onFill: { color: white },
  onWhite: { color: KivoColors.kivo_text_primary },
});
