/*
 * Turns typed text into suggestions, and a pressed suggestion into a point for the map. Text
 * becomes a question after a pause in typing, and the question is the key of the query whose
 * answer fills the list. A press clears the field, reads the place's details and passes the point
 * on, provided the caller's check says the user hasn't moved on meanwhile.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { TextField } from '@/components/inputs/TextField';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import { logFailure } from '@/core/log';
import { KivoColors } from '@/core/theme/palette';
import { WP } from '@/core/theme/scale';
import { findPlaces, type PlaceDetails, readPlace, type Suggestion } from '@/data/places';
import type { Point } from '@/device/geolocation';
import { SearchIcon } from '@/icons/general';

const TYPING_PAUSE_MS = 300;

function pointOf(place?: PlaceDetails): Point | undefined {
  // A missing place, geometry or location all end as two undefined coordinates instead of an
  // exception.
  const { lat, lng } = place?.geometry?.location ?? {};
  // Compared with undefined, because 0 is a real coordinate on the equator or the prime meridian.
  return lat === undefined || lng === undefined ? undefined : { latitude: lat, longitude: lng };
}

type InputAutocompleteProps = {
  /** Called when a place is pressed; tells later whether that is still what the user wants. */
  beginMove: () => () => boolean;
  /** Without a place if it couldn't be read, which has been told. */
  onPlaceSelected: (place?: Point) => void;
};

/** Finds places by name. */
export function InputAutocomplete({ beginMove, onPlaceSelected }: InputAutocompleteProps) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  // The trimmed text that is searched for. It lags behind `text`, which has to follow each
  // keystroke.
  const [asked, setAsked] = useState('');

  useEffect(() => {
    // Each change of the text cancels the timer before it: letters typed at 0 and 200 ms lead to
    // one question, at 500 ms. A trailing space is trimmed away and asks nothing new.
    const timer = setTimeout(() => setAsked(text.trim()), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);

  // With the question in the key, a late answer to an older one can't pass for the current one.
  // The previous suggestions stay up while the next are loading, so the list doesn't flicker shut
  // between words.
  const places = useQuery({
    queryKey: ['MapPlaces', asked],
    // The signal lets React Query abort a search that is no longer needed.
    queryFn: ({ signal }) => findPlaces(asked, signal),
    enabled: asked !== '',
    placeholderData: keepPreviousData,
    retry: 1,
  });

  async function select({ place_id }: Suggestion) {
    Keyboard.dismiss();
    setText('');
    // Cleared here as well, since the timer would leave the list open for another 300 ms.
    setAsked('');
    // Has to be called before the wait, so that a later drag or press makes this one stale.
    const isLatest = beginMove();
    let point: Point | undefined;
    try {
      point = pointOf(await readPlace(place_id));
      // Missing coordinates are told only while the place is still wanted; a failed reading,
      // below, is told in any case.
      if (!point && isLatest()) AlertHelper.showError(t('GoogleMap.noCoordinates'));
    } catch (error) {
      logFailure(error);
      AlertHelper.showError(t('common.tryAgainError'));
    }
    // Also reached after a failure, with no point, so that the caller can end the move it began.
    if (isLatest()) onPlaceSelected(point);
  }

  // Needs a question as well as an answer, because previous data may still be held when the field
  // is empty. During a first search there is neither data nor error, and the list stays shut.
  const isOpen = asked !== '' && (places.isError || places.data !== undefined);
  return (
    <View style={styles.search}>
      <View style={styles.box}>
        <SearchIcon />
        <TextField
          value={text}
          onChangeText={setText}
          placeholder={t('search')}
          aria-label={t('search')}
          placeholderTextColor={KivoColors.kivo_grey_600}
          style={styles.field}
        />
      </View>
      {isOpen && (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
          {places.isError ? (
            <AppText variation="mediumText" style={styles.row}>
              {t('common.tryAgainError')}
            </AppText>
          ) : (
            places.data?.map(place => (
              <Pressable key={place.place_id} role="button" onPress={() => select(place)} style={styles.row}>
                <AppText variation="mediumText">{place.description}</AppText>
              </Pressable>
            ))
          )}
          {places.data?.length === 0 && (
            <AppText variation="mediumText" style={styles.row}>
              {t('noResultFound', { ns: 'market' })}
            </AppText>
          )}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The list grows to 260 at most and scrolls beyond that, so that it doesn't cover the whole map.
 */
const styles = StyleSheet.create({
  search: { width: WP(85), alignSelf: 'center' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_300,
    backgroundColor: KivoColors.white,
  },
  field: { flex: 1, minWidth: 0, minHeight: 44 },
  list: { maxHeight: 260, marginTop: 4 },
  row: { minHeight: 44, justifyContent: 'center', paddingVertical: 12, paddingHorizontal: 4 },
});
