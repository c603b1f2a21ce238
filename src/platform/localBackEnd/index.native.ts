import Constants from 'expo-constants';

const PORT = 8080;

/** A phone reaches the developer's machine under the name that served it the app's script. */
export function localBackEndAddress() {
  const machine = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${machine}:${PORT}`;
}
