import { Platform } from 'react-native';
import { cryptoPro } from '../cryptoPro/index.native';
import { smsRetriever } from '../smsRetriever/index.native';
import { supportChat } from '../supportChat/index.native';

test.each([
  ['CryptoproTls', () => cryptoPro.init()],
  ['DolvenikSupportChat', () => supportChat.destroy()],
  ['DolvenikSmsRetriever', () => smsRetriever.start()],
])('a build without %s says so at the first use, not before', async (name, use) => {
  // Where the one for SMS is asked for.
  jest.replaceProperty(Platform, 'OS', 'android');
  await expect(use()).rejects.toThrow(`This build lacks the native module ${name}`);
});
