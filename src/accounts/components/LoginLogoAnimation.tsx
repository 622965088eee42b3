import animation from '@assets/images/signIn/auth/Vora-logo-animation.webp';
import { Image } from 'expo-image';
import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rS } from '@/core/theme/scale';

const animationTime = 4000;

const StillLogo = lazy(async () => ({
  default: (await import('@/icons/illustrationsVoraLogin')).VoraStaticLoginImage,
}));

/** The brand's logo draws itself once, then stands still. */
export function LoginLogoAnimation() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsOver, animationTime, true);
    return () => clearTimeout(timer);
  }, []);

  const movingLogo = <Image source={animation} contentFit="contain" style={styles.logo} />;
  return (
    <View aria-hidden style={styles.logo}>
      {isOver ? (
        <Suspense fallback={movingLogo}>
          <StillLogo />
        </Suspense>
      ) : (
        movingLogo
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: rS(250), height: rS(170), justifyContent: 'center', alignItems: 'center' },
});
