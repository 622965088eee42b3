import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { AppText } from '@/components/text/AppText';
import { logFailure } from '@/core/log';
import { useAppDispatch } from '@/core/store/store';
import { rS } from '@/core/theme/scale';
import { canSignInByFace, faceSensor } from '@/device/biometrics';
import { FaceIDLogoBold } from '@/icons/stepper';
import { faceIdDetection, faceLoginData, saveFaceLogin } from '../data/faceLogin';
import { FaceNotice } from './FaceNotice';

/** Whether the signed-in user may sign in by face on this phone. */
export function FaceidSwitcher() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isOn, setIsOn] = useState(false);
  const [isRefused, setIsRefused] = useState(false);

  useEffect(() => {
    void faceLoginData().then(data => setIsOn(Boolean(data?.wantFaceLogin)));
  }, []);

  const toggle = async (isWanted: boolean) => {
    if ((await faceSensor().catch(logFailure)) !== 'ready') return setIsRefused(true);
    if (isWanted && !(await faceIdDetection())) return;
    setIsOn(isWanted);
    await dispatch(saveFaceLogin(isWanted));
  };

  if (!canSignInByFace) return null;
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <FaceIDLogoBold />
      </View>
      <AppText variation="mediumButton_black" style={styles.text}>
        {t('enableFaceID')}
      </AppText>
      <View style={styles.switch}>
        <Switch aria-label={t('enableFaceID')} isEnabled={isOn} toggleSwitch={toggle} />
      </View>
      <FaceNotice problem={isRefused ? 'noPermission' : null} onClose={() => setIsRefused(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', margin: rS(20) },
  icon: { width: rS(40), alignItems: 'center' },
  text: { flex: 1 },
  switch: { transform: [{ scale: 0.8 }] },
});
