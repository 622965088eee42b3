/*
 * Greets the user by name and enters the application when the button is pressed. The user is
 * fetched twice: on mounting, just for the name in the greeting, and again on the press, to be
 * saved in the session. The loading flag and the welcome flag live in the store, while the name is
 * local.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { joinNames } from '@/core/named';
import { saveUserData, setIsWelcome, setIsWelcomeLoading } from '@/core/session';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { getMe } from '@/core/tenancy';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { recordError } from '@/device/crashReports';
import { IMAGES } from '@/icons/images';
import { OnBoardingBackground } from '../components/OnBoardingBackground';
import { WideButton } from '../components/WideButton';

/** Greets the owner of a new company, whose sign-in begins with the button. */
export default function WelcomeScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { access_token, subdomain, isWelcomeLoading } = useAppSelector(state => state.user);
  const [name, setName] = useState('');

  // A failure is ignored here, since only the greeting depends on it: the name stays empty and the
  // button works all the same.
  useEffect(() => {
    dispatch(
      getMe(
        ({ data }) => setName(data.name ?? ''),
        () => {},
      ),
    );
  }, [dispatch]);

  const welcomeHandler = () => {
    dispatch(setIsWelcomeLoading(true));
    dispatch(
      getMe(
        ({ data }) => {
          // The answer holds just the user's data, so the token and subdomain already in the store
          // are passed along with it. The save is started before the welcome flag is cleared, but
          // its end is not awaited.
          void dispatch(saveUserData({ access_token, data, subdomain }));
          dispatch(setIsWelcome(false));
          dispatch(setIsWelcomeLoading(false));
        },
        failure => {
          // The welcome flag stays set, so the user remains here, and ending the loading state
          // lets them try again.
          recordError(failure);
          dispatch(setIsWelcomeLoading(false));
        },
      ),
    );
  };

  return (
    <OnBoardingBackground style={styles.column}>
      <Image source={IMAGES.welcomeHand} style={styles.hand} />
      <Text role="heading" style={styles.title}>
        {joinNames([t('welcome.welcomeTitle'), name])}!
      </Text>
      <Text style={styles.text}>{t('welcome.welcomeSubtitle')}</Text>
      <WideButton title={t('welcome.next')} loading={isWelcomeLoading} onPress={welcomeHandler} />
    </OnBoardingBackground>
  );
}

const styles = StyleSheet.create({
  column: {
    justifyContent: 'center',
    alignItems: 'center',
    gap: rV(16),
    padding: rS(24),
    backgroundColor: KivoColors.white,
  },
  hand: { width: rS(120), height: rS(120), resizeMode: 'contain' },
  title: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(24), textAlign: 'center' },
  text: {
    marginBottom: rV(16),
    fontSize: rF(15),
    color: KivoColors.kivo_text_secondary,
    textAlign: 'center',
  },
});
