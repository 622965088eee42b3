import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import axios from 'axios';
import { registerRootComponent } from 'expo';
import i18next from 'i18next';
import { initReactI18next, useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

// The least that the application's base libraries can show: what a start can't do without.
const store = configureStore({ reducer: () => ({ client: axios.create().name }) });
const queryClient = new QueryClient();
const Stack = createNativeStackNavigator();

const OneLine = () => <Text role="heading">{useTranslation().t('line')}</Text>;

const Page = () => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="OneLine" component={OneLine} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
);

void i18next
  .use(initReactI18next)
  .init({ lng: 'en', resources: { en: { translation: { line: 'One line of text' } } } })
  .then(() => registerRootComponent(Page));
