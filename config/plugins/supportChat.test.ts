import { linkSupportChat } from './supportChat';

test.each([
  ['gradle', 'a()\nexpoAutolinking.useExpoModules()\nb()\n', '../modules/by-settings'],
  ['podfile', "target 'X' do\n  use_expo_modules!\n\n  config\n", '../modules/by-settings'],
] as const)(
  'the %s file links the chat once, and no more after a change of settings',
  (kind, file, folder) => {
    const linked = linkSupportChat(file, kind, true);
    expect(linked.split(folder)).toHaveLength(2);
    expect(linkSupportChat(linked, kind, true)).toBe(linked);
    expect(linkSupportChat(linked, kind, false)).toBe(file);
  },
);

test('only a build with the chat is stopped by a generated file that links modules otherwise', () => {
  expect(linkSupportChat('link()', 'gradle', false)).toBe('link()');
  expect(() => linkSupportChat('link()', 'gradle', true)).toThrow('no longer');
});
