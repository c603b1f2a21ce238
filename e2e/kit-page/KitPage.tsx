/// <reference types="expo/types/metro-require" />
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { navigationRef } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { GestureRoot } from '@/components/page/GestureRoot';
import { useBrandFonts } from '@/components/theme/brandFonts';
import { State, States } from './States';

// Each section is a bundle of its own: one that cannot be built does not keep the others away.
const files = require.context('./sections', false, /\.tsx$/, 'lazy');

/**
 * The name is the file's without folder and ending: './Button.tsx' gives 'Button'. The lazy
 * components are made once, outside any render, since a new one on each render would mount its
 * section afresh and lose its state.
 */
const sections = files.keys().map((file) => ({
  name: file.replace(/^\.\/|\.tsx$/g, ''),
  Section: lazy(() => files(file) as Promise<{ default: ComponentType }>),
}));

/**
 * Route names are known only at run time, and no route takes parameters.
 */
const Stack = createNativeStackNavigator<Record<string, undefined>>();

function Index() {
  const navigation = useNavigation<{ navigate(name: string): void }>();
  return (
    <States>
      <State name="Sections">
        {sections.map(({ name }) => (
          <Button key={name} onPress={() => navigation.navigate(name)} title={name} />
        ))}
      </State>
    </States>
  );
}

/** Opens the section that the address names with `?part=`, else the list of all. */
export function KitPage() {
  // `part` has to equal a section's name. On a wide screen the phone frame loads the same address,
  // so the choice reaches the page inside it.
  const part = new URLSearchParams(location.search).get('part');
  const hasFonts = useBrandFonts();
  // Nothing is drawn before the fonts are there, so no section shows or measures text in a
  // substitute font.
  if (!hasFonts) return null;
  // Sections get the app's own store and navigation ref, so parts that use either work here as
  // well. `Suspense` has no fallback: a section stays blank until its bundle has loaded.
  return (
    <GestureRoot style={styles.whole}>
      <Provider store={store}>
        <SafeAreaProvider>
          <NavigationContainer documentTitle={{ enabled: false }} ref={navigationRef}>
            <Stack.Navigator
              initialRouteName={part ?? 'Index'}
              screenLayout={({ children }) => <Suspense>{children}</Suspense>}
              screenOptions={{ headerShown: false }}
            >
              <Stack.Screen component={Index} name="Index" />
              {sections.map(({ name, Section }) => (
                <Stack.Screen component={Section} key={name} name={name} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </Provider>
    </GestureRoot>
  );
}

/**
 * Without this the root would not fill the height of the window.
 */
const styles = StyleSheet.create({ whole: { flex: 1 } });
