/*
 * Explains face login and turns it on when the user presses start. The press runs one change: the
 * phone's face check first, then the saving of the setting, and then the return to the previous
 * screen. The result of the check travels through the change to its success handler, which decides
 * whether to leave.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { faceIdDetection, saveFaceLogin } from '@/accounts/data/faceLogin';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { AppText } from '@/components/text/AppText';
import { useChange } from '@/core/change';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { FaceIDLogo } from '@/icons/stepper';

/** Lets the user sign in by face from now on, once the phone has recognised him. */
export default function SetUpFaceID({ navigation }: ScreenProps<'SetUpFaceID'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const setUp = useChange({
    send: async () => {
      // The check must come before the save, or face login would be on for someone the phone has
      // not recognised.
      const isKnown = await faceIdDetection();
      // Awaited, so that the change stays pending, and the button loading, until the dispatch has
      // finished.
      if (isKnown) await dispatch(saveFaceLogin(true));
      return isKnown;
    },
  });
  // An unrecognised face is still a completed change, with `isKnown` false. Hence the test here:
  // the screen stays open and the user can press start again.
  const start = () => setUp.mutate({ onSuccess: isKnown => isKnown && navigation.goBack() });

  return (
    <SafeView>
      <MainHeader title={t('settings.faceSetUp.title')} />
      <View style={styles.texts}>
        <AppText role="heading" variation="h5" style={styles.centred}>
          {t('settings.faceSetUp.heading')}
        </AppText>
        <AppText variation="smallText" style={styles.centred}>
          {t('settings.faceSetUp.text')}
        </AppText>
      </View>
      <View style={styles.picture}>
        <FaceIDLogo width={rS(162)} height={rS(162)} fill={KivoColors.kivo_primary_main} />
      </View>
      <MainBottomButton
        title={t('settings.faceSetUp.start')}
        mainButtonLoading={setUp.isPending}
        onPress={start}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  texts: { gap: rV(8), padding: gutter },
  centred: { alignSelf: 'center', textAlign: 'center' },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
