import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import * as service from './navigationService';

const Screen = () => null;

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Home = createNativeStackNavigator();
const News = createNativeStackNavigator();

const HomeStack = () => (
  <Home.Navigator>
    <Home.Screen component={Screen} name="MainScreen" />
    <Home.Screen component={Screen} name="PersonalAreaScreen" />
  </Home.Navigator>
);

/** Opens a moment late, as a tab whose script has to be loaded first. */
function NewsStack() {
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => {
    const loading = setTimeout(() => setLoaded(true), 20);
    return () => clearTimeout(loading);
  }, []);
  return isLoaded ? (
    <News.Navigator>
      <News.Screen component={Screen} name="NewsMain" />
      <News.Screen component={Screen} name="NewsDetails" />
    </News.Navigator>
  ) : null;
}

const TabsScreen = () => (
  <Tabs.Navigator>
    <Tabs.Screen component={HomeStack} name="Main" />
    <Tabs.Screen component={NewsStack} name="News" />
  </Tabs.Navigator>
);

const openApp = () =>
  render(
    <NavigationContainer ref={service.navigationRef}>
      <Root.Navigator>
        <Root.Screen component={Screen} name="LoginWithPin" />
        <Root.Screen component={TabsScreen} name="MainScreen" />
      </Root.Navigator>
    </NavigationContainer>,
  );

const current = () => service.getCurrentRouteName();
const rootRoutes = () => service.getRootState()?.routes.map(({ name }) => name);

test('before the container is mounted nothing happens', () => {
  service.navigate('MainScreen');
  service.push('MainScreen');
  service.pop();
  service.reset('MainScreen');
  expect(service.getRootState()).toBeUndefined();
  expect(current()).toBeUndefined();
});

test('each operation reaches the navigator that can carry it out', async () => {
  openApp();
  act(() => service.reset('MainScreen'));
  expect(rootRoutes()).toEqual(['MainScreen']);
  await waitFor(() => expect(service.getRootState()?.routes[0]?.state).toBeDefined());

  // Two routes are named "MainScreen": from inside the first tab the home's own stack takes it.
  act(() => service.navigate('PersonalAreaScreen'));
  expect(current()).toBe('PersonalAreaScreen');
  act(() => service.navigate('MainScreen'));
  expect(current()).toBe('MainScreen');
  act(() => service.navigate('PersonalAreaScreen'));
  const tabs = service.getRootState()?.routes[0]?.key;
  act(() => service.reset('MainScreen'));
  expect(current()).toBe('MainScreen');
  expect(service.getRootState()?.routes[0]?.key).toBe(tabs);

  // The article's stack is only just being opened when the article is asked for.
  act(() => {
    service.navigate('News');
    service.navigate('NewsDetails', { articleId: '12' });
  });
  await waitFor(() => expect(current()).toBe('NewsDetails'));

  // A reset inside a tab that is not in focus leaves the focus where it is.
  act(() => service.navigate('Main'));
  act(() => service.reset('NewsMain'));
  expect(current()).toBe('MainScreen');
  act(() => service.navigate('News'));
  expect(current()).toBe('NewsMain');

  // The code screen lies on top of the tabs and leaves them as they were.
  act(() => service.push('LoginWithPin'));
  expect(rootRoutes()).toEqual(['MainScreen', 'LoginWithPin']);
  act(() => service.pop());
  expect(current()).toBe('NewsMain');
});
