/*
 * Starts one synchronization when it is mounted, and draws a floating box from the download
 * percentage. The two run apart: the callback of synchronizeCode raises a flag in the store and
 * the end of the promise lowers it, while the box follows the percentage alone.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainText } from '@/components/text/MainText';
import { logFailure } from '@/core/log';
import { toggleOnAirUpdateAction } from '@/core/session';
import { useAppDispatch } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { HP, WP } from '@/core/theme/scale';
import { synchronizeCode, useDownloadPercentage } from '@/device/updates';

/** Looks for newer application code once a run, and says how far its download is. */
export function CodePushProgressText() {
  const dispatch = useAppDispatch();
  const progress = useDownloadPercentage()?.toFixed(2);

  useEffect(() => {
    const toggle = (isOpen: boolean) => dispatch(toggleOnAirUpdateAction(isOpen));
    // The finally stands behind the catch, so the flag is lowered after a failure too, and also
    // when the callback was not called.
    synchronizeCode(() => toggle(true))
      .catch(logFailure)
      .finally(() => toggle(false));
  }, [dispatch]);

  // The rounded text is compared, not the number: 0.004 becomes 0.00 and 99.996 becomes 100.00,
  // and both hide the box.
  if (!progress || progress === '0.00' || progress === '100.00') return null;
  return (
    <View style={styles.box}>
      <MainText color={KivoColors.white} size={14}>{`Downloading updates...${progress} %`}</MainText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    bottom: HP(5),
    alignSelf: 'center',
    alignItems: 'center',
    width: WP(90),
    padding: 10,
    borderRadius: 10,
    backgroundColor: `${KivoColors.black}90`,
  },
});
