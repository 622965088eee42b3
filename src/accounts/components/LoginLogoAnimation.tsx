import animation from '@assets/images/signIn/auth/Vora-logo-animation.webp';
import { lazy, Suspense, startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Picture';
import { rS } from '@/core/theme/scale';

const animationTime = 4000;

const StillLogo = lazy(async () => ({
  default: (await import('@/icons/illustrationsVoraLogin')).VoraStaticLoginImage,
}));

/** The brand's logo draws itself once, then stands still. */
export default function LoginLogoAnimation() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    // As a transition, so that the moving logo stays until the still one has loaded.
    const timer = setTimeout(() => startTransition(() => setIsOver(true)), animationTime);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View aria-hidden style={styles.logo}>
      <Suspense>
        {isOver ? <StillLogo /> : <Picture source={animation} contentFit="contain" style={styles.logo} />}
      </Suspense>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: rS(250), height: rS(170), justifyContent: 'center', alignItems: 'center' },
});
