import type { PhoneControls } from '@/platform/shared/standIn';

/** The controls of one part of the played phone; its platform module must have been imported. */
export function phone<Name extends keyof PhoneControls>(name: Name): PhoneControls[Name] {
  const controls = globalThis.dolvenikPhone?.[name];
  if (!controls) throw new Error(`Nothing plays ${name} here`);
  return controls as PhoneControls[Name];
}
