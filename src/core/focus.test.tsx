import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useRefetchOnFocus } from './lists';

const Stack = createNativeStackNavigator<{ List: undefined; Details: undefined }>();
const refetch = jest.fn();

function List({ enabled }: { enabled: boolean }) {
  useRefetchOnFocus(() => refetch(), enabled);
  return null;
}

const Details = () => null;

test('a screen asks when it opens, returns or is enabled, but not for every new function or from behind', () => {
  let navigation: { navigate(name: 'Details'): void; goBack(): void } | undefined;

  const stack = (enabled: boolean) => (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="List">
          {props => {
            navigation = props.navigation;
            return <List enabled={enabled} />;
          }}
        </Stack.Screen>
        <Stack.Screen name="Details" component={Details} />
      </Stack.Navigator>
    </NavigationContainer>
  );

  const { rerender } = render(stack(true));
  rerender(stack(true));
  rerender(stack(false));
  expect(refetch).toHaveBeenCalledTimes(1);

  rerender(stack(true));
  act(() => navigation?.navigate('Details'));
  rerender(stack(false));
  rerender(stack(true));
  expect(refetch).toHaveBeenCalledTimes(2);

  act(() => navigation?.goBack());
  expect(refetch).toHaveBeenCalledTimes(3);
});
