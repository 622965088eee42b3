import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Directed } from '@/components/Directed';
import { Spinner } from '@/components/Spinner';
import { queryClient } from '@/core/query';
import { hasStoredSession } from '@/core/session';
import { store } from '@/core/store/store';
import { GestureRoot } from '@/device/GestureRoot';
import { KeyboardRoot } from '@/device/KeyboardScrollView';
import { languageReady } from '@/localization/i18n';
import { App, loadFirstScreen } from './App';
import { ErrorBoundary } from './ErrorBoundary';

const SPINNER_MS = 100;

/** The root component. The phone may start it without a user interface, to hand over a message. */
export function HeadlessCheck({ isHeadless = false }: { isHeadless?: boolean }) {
  // In a browser the page has turned a spinner of its own while it loaded the code.
  const [isStarting, setIsStarting] = useState(Platform.OS !== 'web');
  useEffect(() => {
    const timer = setTimeout(() => setIsStarting(false), SPINNER_MS);
    return () => clearTimeout(timer);
  }, []);
  // The time of the spinner is put to use.
  useEffect(() => {
    if (isStarting && !isHeadless) void languageReady.then(hasStoredSession).then(loadFirstScreen);
  }, [isStarting, isHeadless]);

  if (isHeadless) return null;
  if (isStarting) return <Spinner style={{ flex: 1 }} />;
  return (
    <GestureRoot>
      <SafeAreaProvider>
        <Directed>
          <ErrorBoundary>
            <QueryClientProvider client={queryClient}>
              <Provider store={store}>
                <KeyboardRoot>
                  <App />
                </KeyboardRoot>
              </Provider>
            </QueryClientProvider>
          </ErrorBoundary>
        </Directed>
      </SafeAreaProvider>
    </GestureRoot>
  );
}
