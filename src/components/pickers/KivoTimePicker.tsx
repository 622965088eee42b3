import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { MainButton } from '@/components/buttons/MainButton';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { HP, IS_RTL, rF, rS, rV, WP } from '@/core/theme/scale';
import { halves, hours, minutesBy } from '@/data/times';
import { Wheel } from './Wheel';

type KivoTimePickerProps = {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Gets a text such as "02:30 PM", or the chosen entry of `dynamicTime` as it stands. */
  setTime: (time: string) => void;
  /** The times to choose from, in place of the hours. */
  dynamicTime?: readonly string[] | null;
  /** Whole hours only. */
  noMinutes?: boolean;
  minuteStep?: number;
  /** Where the wheels stand at first: "02:30 PM". */
  startTime?: string;
  customTitle?: string;
};

/** The place of an entry, or the first place. */
const placeIn = (entries: readonly string[], entry?: string) => Math.max(entries.indexOf(entry ?? ''), 0);

export function KivoTimePicker({
  visible,
  setVisible,
  setTime,
  dynamicTime,
  noMinutes = false,
  minuteStep = 1,
  startTime,
  customTitle,
}: KivoTimePickerProps) {
  const { t } = useTranslation();
  const offered = dynamicTime?.length ? dynamicTime : undefined;
  const minutes = minutesBy(minuteStep);

  const [startHour, startMinute, startHalf] = startTime?.split(/[: ]/) ?? [];
  const [hour, setHour] = useState(placeIn(hours, startHour));
  const [minute, setMinute] = useState(placeIn(minutes, startMinute));
  const [half, setHalf] = useState(placeIn(halves, startHalf));

  // When `dynamicTime` changes, its first entry is chosen.
  const offers = offered?.join();
  const [offer, setOffer] = useState({ offers, place: 0 });
  if (offers && offer.offers !== offers) setOffer({ offers, place: 0 });

  const close = () => setVisible(false);
  const save = () => {
    setTime(offered?.[offer.place] ?? `${hours[hour]}:${noMinutes ? '00' : minutes[minute]} ${halves[half]}`);
    close();
  };

  return (
    <Dialog visible={visible} onRequestClose={close} style={styles.veil}>
      <View style={styles.card}>
        <AppText variation="h5">{customTitle ?? t('selectTime')}</AppText>
        <View style={styles.wheels}>
          {offered ? (
            <Wheel
              key={offers}
              label={t('selectTime')}
              entries={offered}
              selected={offer.place}
              onSelect={place => setOffer({ offers, place })}
            />
          ) : (
            <>
              <Wheel label={t('hour')} entries={hours} selected={hour} onSelect={setHour} />
              {!noMinutes && (
                <>
                  <Text style={styles.colon}>:</Text>
                  <Wheel
                    label={t('common.minute')}
                    entries={minutes}
                    selected={minute}
                    onSelect={setMinute}
                  />
                </>
              )}
              <Wheel label={t('common.halfOfDay')} entries={halves} selected={half} onSelect={setHalf} />
            </>
          )}
        </View>
        <View style={styles.buttons}>
          <MainButton
            variation="textBordered"
            title={t('cancel')}
            onPress={close}
            styleButton={styles.button}
          />
          <MainButton
            variation="textSolid"
            title={t('common.save')}
            onPress={save}
            styleButton={styles.button}
          />
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  veil: { backgroundColor: KivoColors.overlay_darker },
  card: {
    width: WP(90),
    minHeight: HP(40),
    justifyContent: 'space-between',
    gap: rV(12),
    padding: rS(16),
    borderRadius: rS(15),
    backgroundColor: KivoColors.white,
  },
  // Hours stand before minutes in both languages.
  wheels: { flexDirection: IS_RTL ? 'row-reverse' : 'row', alignItems: 'center', gap: 4 },
  colon: { fontSize: rF(18), color: KivoColors.kivo_text_primary },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '45%' },
});
