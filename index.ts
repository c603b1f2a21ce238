// Brings the web's globals to phones and, while developing, fast reload to the browser.
import 'expo';
// At once: a phone that wakes the app for a push message runs nothing but this file.
import '@/platform/pushMessaging';
import { AppRegistry, Platform } from 'react-native';
import { App } from '@/app/root/App';
import { fitAppWindow } from '@/platform/appWindow';

fitAppWindow();

const NAME = 'Dolvenik';

AppRegistry.registerComponent(NAME, () => App);

// A phone starts the component under this name; a browser page has nobody who would.
if (Platform.OS === 'web') {
  AppRegistry.runApplication(NAME, { rootTag: document.getElementById('root') });
}
