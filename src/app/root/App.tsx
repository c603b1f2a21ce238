/*
 * Builds the root of the app, from the error boundary and the store down to the navigation
 * container and its router, and starts the work that goes on beside them. The start-up steps run
 * from an effect after the first render, and the phase listener they set lives as long as the
 * root. Code outside the React tree reaches the container through the shared navigationRef.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { ru } from 'date-fns/locale/ru';
import { setDefaultOptions } from 'date-fns/setDefaultOptions';
import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { enableAppMetrica, forceSend, setConfigType } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { navigationRef } from '@/app/navigation/navigationService';
import { fetchAndActivateRemoteConfigValues } from '@/app/store/remoteConfig';
import { persistor, store } from '@/app/store/store';
import { GestureRoot } from '@/components/page/GestureRoot';
import { FullScreenLoader } from '@/components/progress/FullScreenLoader';
import { appLifecycle } from '@/platform/appLifecycle';
import { log } from '@/platform/log';
import { VSMCheckAddressHint } from '@/screens/partner-broadband/popups/VSMCheckAddressHint';
import { ErrorBoundary } from './ErrorBoundary';
import { loadLaterScreens } from './later';
import { Router } from './Router';
import { StartGate } from './StartGate';
import { useScreenTimes } from './useScreenTimes';
import { VersionHint } from './VersionHint';

// Month and weekday names are Russian wherever the app writes a date.
setDefaultOptions({ locale: ru });

/**
 * The container needs a whole theme, so the default one is spread first and only two of its
 * colours are replaced.
 */
const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: colors.white, text: colors.black },
};

/** The start-up steps; none waits for another, and none may hold up the first screen. */
function startUp() {
  persistor.isSomebodyRegistered.then((isRegistered) => {
    if (isRegistered) loadLaterScreens();
  });
  enableAppMetrica();
  // The remote configuration waits for setConfigType to resolve. When that rejects, the second
  // handler takes the error, nothing is fetched, and the other steps go on.
  setConfigType().then(fetchAndActivateRemoteConfigValues, (error) =>
    log.warn('Without analytics the remote configuration is not fetched', error),
  );
  // Remembers the phase before the present one, so that only the step out of 'active' sends. On
  // the way from active to inactive to background, forceSend runs once, at inactive.
  let lastPhase = appLifecycle.current();
  // What onChange returns goes back to the effect in App as its clean-up, which ends the
  // listening.
  return appLifecycle.onChange((phase) => {
    if (phase !== 'active' && lastPhase === 'active') forceSend();
    lastPhase = phase;
  });
}

/** What the back key does when no screen wants it for something else. */
function oneScreenBack() {
  // The container may not be ready yet, so that is asked first. Then, as on the very first screen,
  // the answer is false and the press counts as not used.
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
}

export function App() {
  useEffect(startUp, []);
  useEffect(() => appLifecycle.onBackKey(oneScreenBack), []);
  const screenTimes = useScreenTimes();

  return (
    <ErrorBoundary>
      <Provider store={store}>
        <StatusBar backgroundColor="transparent" barStyle="dark-content" translucent />
        <StartGate>
          <GestureRoot style={styles.whole}>
            <SafeAreaProvider>
              <NavigationContainer
                documentTitle={{ enabled: false }}
                ref={navigationRef}
                theme={theme}
                {...screenTimes}
              >
                <Router testID="App.Router" />
                <FullScreenLoader
                  addressCheckHint={<VSMCheckAddressHint testID="App.VSMCheckAddressHint" />}
                />
              </NavigationContainer>
            </SafeAreaProvider>
            <VersionHint testID="App.VersionHint" />
          </GestureRoot>
        </StartGate>
      </Provider>
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
