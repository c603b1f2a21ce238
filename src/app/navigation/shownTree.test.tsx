/*
 * Checks useShownTree in a real NavigationContainer with two stacks that share the route name
 * SetPin. The test opens SetPin in the registration stack, switches to the main one and then reads
 * the routes from the root state.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { getRootState, navigate, navigationRef } from './navigationService';
import { useShownTree } from './shownTree';

const Stack = createNativeStackNavigator();
const Screen = () => null;

const stackOf = (...names: string[]) => (
  <Stack.Navigator>
    {names.map((name) => (
      <Stack.Screen component={Screen} key={name} name={name} />
    ))}
  </Stack.Navigator>
);
const trees = {
  registration: stackOf('Authorization', 'SetPin'),
  main: stackOf('MainScreen', 'SetPin'),
};

function Trees({ tree }: { tree: keyof typeof trees }) {
  const shownTree = useShownTree(tree);
  return shownTree && trees[shownTree];
}

const app = (tree: keyof typeof trees) => (
  <NavigationContainer ref={navigationRef}>
    <Trees tree={tree} />
  </NavigationContainer>
);

test('a tree opens on its own first screen, though both have the one that was open', () => {
  const error = jest.spyOn(console, 'error');
  const { rerender } = render(app('registration'));
  act(() => navigate('SetPin'));
  rerender(app('main'));
  // A main stack that had taken over the old routes would stand at SetPin here, since it knows a
  // screen of that name.
  expect(getRootState()?.routes.map(({ name }) => name)).toEqual(['MainScreen']);
  expect(error).not.toHaveBeenCalled();
});
