import { nativeModule } from '../shared/nativeModule';

const PORT = 8080;

interface SourceCode {
  getConstants(): { scriptURL?: string };
}

/** A phone reaches the developer's machine under the name that served it the app's script. */
export function localBackEndAddress() {
  const { scriptURL } = nativeModule<SourceCode>('SourceCode').getConstants();
  const machine = scriptURL?.match(/^https?:\/\/(.+?)(:\d+)?\//)?.[1] ?? 'localhost';
  return `http://${machine}:${PORT}`;
}
