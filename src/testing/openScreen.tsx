import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';

const Stack = createNativeStackNavigator();
const Nothing = () => null;

interface Opening {
  name?: string;
  params?: object;
  /** Routes below the screen, the lowest first. */
  above?: string[];
  /** Routes to which the screen may lead; they show nothing. */
  leadsTo?: string[];
}

/** Shows a screen in a stack of the app, with the app's store and navigation service. */
export function openScreen(
  Screen: ComponentType,
  { name = 'Screen', params, above = [], leadsTo = [] }: Opening = {},
) {
  const routes = [...above.map((lower) => ({ name: lower })), { name, params }];
  const others = [...new Set([...above, ...leadsTo])].filter((other) => other !== name);
  return render(
    <Provider store={store}>
      <NavigationContainer initialState={{ index: routes.length - 1, routes }} ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen component={Screen} name={name} />
          {others.map((other) => (
            <Stack.Screen component={Nothing} key={other} name={other} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

/** Where the app is now: the routes of the stack by name, and the parameters of the top one. */
export function whereabouts() {
  const routes = navigationRef.getRootState()?.routes ?? [];
  return { routes: routes.map(({ name }) => name), params: routes.at(-1)?.params };
}
