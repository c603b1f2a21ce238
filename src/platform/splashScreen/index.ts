import * as SplashScreen from 'expo-splash-screen';

// Asked for as soon as the script runs; later the system would already have taken it away.
SplashScreen.preventAutoHideAsync().catch(() => undefined);

export const splashScreen = { hide: () => SplashScreen.hide() };
