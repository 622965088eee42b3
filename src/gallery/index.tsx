/*
 * Shows the app's components by themselves in a browser: one page of pieces, or a list of links
 * when the address names no known page. The query of the address is read once, while the module
 * loads: `page` picks the file and `only` narrows it to one piece. A link loads the document
 * again, so both are then read afresh. Registration waits for the language and the fonts, after
 * which the frame puts the app's providers around the view that was picked.
 */
import { AbilityProvider } from '@casl/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { type ComponentType, lazy, type ReactNode, Suspense } from 'react';
import { ScrollView, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Notices } from '@/components/alerts/Notices';
import { Directed } from '@/components/Directed';
import { Text } from '@/components/Text';
import { fontsReady } from '@/core/fonts';
import { ability } from '@/core/permissions';
import { queryClient } from '@/core/query';
import { setAccessToken } from '@/core/session';
import { store } from '@/core/store/store';
import { IS_RTL } from '@/core/theme/scale';
import { GestureRoot } from '@/device/GestureRoot';
import { languageReady } from '@/localization/i18n';

// Every gallery*.tsx beside the components is a page: an object of named pieces, each an element or a component.
type Page = { default: Record<string, ReactNode | ComponentType> };

type Context = { keys(): string[]; (key: string): Promise<Page> };
/**
 * The bundler resolves this call at build time, so its arguments have to stay literals. In lazy
 * mode a page's module loads only when its key is called.
 */
declare const require: { context(folder: string, deep: boolean, name: RegExp, mode: 'lazy'): Context };
const pages = require.context('..', true, /\/gallery\w*\.tsx$/, 'lazy');

/**
 * './icons/gallery.tsx' becomes 'icons', and a './icons/galleryLarge.tsx' would become
 * 'icons/Large'. The same names serve as link texts and as values of `page`.
 */
const nameOf = (key: string) =>
  key
    .replace(/^\.\//, '')
    .replace('/gallery', '/')
    .replace(/\/?\.tsx$/, '');
const query = new URLSearchParams(window.location.search);
const current = pages.keys().find(key => nameOf(key) === query.get('page'));
const only = query.get('only');

// The platform answers signed-in users only.
store.dispatch(setAccessToken('person-1-1'));

/**
 * A function is mounted as a component, so it may use hooks. Whatever else comes is returned as a
 * node; a component wrapped in `memo` is an object, so it has to be given as an element.
 */
const Piece = ({ piece }: { piece: ReactNode | ComponentType }) => {
  const Component = piece as ComponentType;
  return typeof piece === 'function' ? <Component /> : (piece as ReactNode);
};

/**
 * The loader runs once, at the first render, and its pieces are kept from then on. An `only` that
 * matches no name leaves the page blank; an empty one shows every piece.
 */
const Pieces = lazy(async () => {
  const page = current ? (await pages(current)).default : {};
  const pieces = Object.entries(page).filter(([name]) => !only || name === only);
  return {
    default: () =>
      pieces.map(([name, piece]) => (
        <View key={name} style={{ gap: 8, padding: 12 }}>
          <Text style={{ color: '#888', fontSize: 11 }}>{name}</Text>
          <Piece piece={piece} />
        </View>
      )),
  };
});

const language = IS_RTL ? 'ar' : 'en';

const Link = ({ to, children }: { to: string; children: string }) => (
  <Text role="link" onPress={() => window.location.assign(to)}>
    {children}
  </Text>
);

const Index = () => (
  <View style={{ gap: 12, padding: 16 }}>
    <Link to={IS_RTL ? '?lang=en' : '?lang=ar'}>{IS_RTL ? 'English' : 'العربية'}</Link>
    {pages
      .keys()
      .map(nameOf)
      .map(name => (
        <Link key={name} to={`?page=${name}&lang=${language}`}>
          {name}
        </Link>
      ))}
  </View>
);

/**
 * Made once, outside the components: a new navigator at each render would mount its screen anew
 * and lose the state of the pieces.
 */
const Stack = createNativeStackNavigator();

const Gallery = () => (
  <ScrollView keyboardShouldPersistTaps="handled" style={{ backgroundColor: 'white' }}>
    <Suspense>{current ? <Pieces /> : <Index />}</Suspense>
  </ScrollView>
);

function Frame() {
  return (
    <GestureRoot>
      <SafeAreaProvider>
        <Provider store={store}>
          <QueryClientProvider client={queryClient}>
            <AbilityProvider value={ability}>
              <Directed>
                <NavigationContainer direction={IS_RTL ? 'rtl' : 'ltr'} documentTitle={{ enabled: false }}>
                  <Stack.Navigator screenOptions={{ headerShown: false }}>
                    <Stack.Screen name="Gallery" component={Gallery} />
                  </Stack.Navigator>
                </NavigationContainer>
                <Notices />
              </Directed>
            </AbilityProvider>
          </QueryClientProvider>
        </Provider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

void Promise.all([languageReady, fontsReady]).then(() => registerRootComponent(Frame));
