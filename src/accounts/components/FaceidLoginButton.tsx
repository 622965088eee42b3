import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Spinner } from '@/components/Spinner';
import { Text } from '@/components/Text';
import { logFailure } from '@/core/log';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';
import { faceSensor } from '@/device/biometrics';
import { FaceIDLogo } from '@/icons/stepper';
import {
  type FaceIdLoginData,
  faceIdDetection,
  faceLoginData,
  isPhoneKnown,
  signInByFace,
} from '../data/faceLogin';
import { FaceNotice, type FaceProblem } from './FaceNotice';

/** The way in by a look at the phone, for those who have asked for it. */
export default function FaceidLoginButton() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isSigningIn = useAppSelector(state => state.user.isCloudOTPLoading);
  const [record, setRecord] = useState<FaceIdLoginData | null>(null);
  const [isChecking, setIsChecking] = useState(false);
  const [problem, setProblem] = useState<FaceProblem | null>(null);
  const isBusy = isChecking || isSigningIn;

  useEffect(() => {
    void Promise.all([faceLoginData(), isPhoneKnown()]).then(([data, isKnown]) => isKnown && setRecord(data));
  }, []);

  const check = async (): Promise<FaceProblem | null> => {
    const sensor = await faceSensor();
    if (sensor === 'locked') return 'lockScreenFirst';
    if (sensor === 'refused') return 'noPermission';
    return (await faceIdDetection()) ? null : 'notMatch';
  };

  const press = async () => {
    setIsChecking(true);
    try {
      const found = await check();
      setProblem(found);
      if (!found && record) await dispatch(signInByFace(record));
    } catch (error) {
      logFailure(error);
    }
    setIsChecking(false);
  };

  if (!record?.wantFaceLogin) return null;
  return (
    <>
      <Pressable role="button" aria-busy={isBusy} disabled={isBusy} onPress={press} style={styles.row}>
        <FaceIDLogo width={24} height={24} fill={KivoColors.white} />
        {isBusy ? <Spinner color={KivoColors.white} /> : <Text style={styles.text}>{t('useFaceID')}</Text>}
      </Pressable>
      <FaceNotice problem={problem} onClose={() => setProblem(null)} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 10, minHeight: 44 },
  text: { fontSize: rF(16), color: KivoColors.white },
});
