/*
 * Importing the chat must not throw without its native module; the call itself must give a promise
 * that rejects.
 */
import { supportChat } from '../supportChat/index.native';

test.each([['DolvenikSupportChat', () => supportChat.destroy()]])(
  'a build without %s says so at the first use, not before',
  async (name, use) => {
    await expect(use()).rejects.toThrow(`This build lacks the native module ${name}`);
  },
);
