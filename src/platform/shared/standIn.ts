/**
 * In the browser some abilities of a phone are played by a stand-in that a test, or a curious
 * person at the console, drives through the global `dolvenikPhone`. Each stand-in adds its own
 * controls to this interface.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the stand-ins
export interface PhoneControls {}

declare global {
  var dolvenikPhone: Partial<PhoneControls> | undefined;
}

/**
 * Offers the controls of one stand-in. Settings that a test put there before win, so it decides how
 * the phone answers from the first moment; operations are always those of the newest load.
 */
export function standIn<Name extends keyof PhoneControls>(
  name: Name,
  controls: PhoneControls[Name],
): PhoneControls[Name] {
  const phone = globalThis.dolvenikPhone ?? {};
  globalThis.dolvenikPhone = phone;
  const offered = phone[name] ?? ({} as PhoneControls[Name]);
  for (const [member, value] of Object.entries(controls)) {
    if (typeof value === 'function' || !(member in offered)) {
      Object.assign(offered, { [member]: value });
    }
  }
  phone[name] = offered;
  return offered;
}
