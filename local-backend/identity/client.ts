import { Refusal } from '../core/call';

/** The one client of this server: the app. */
export const CLIENT = 'dolvenik_mobile';

export const refused = (error: string, description: string) =>
  new Refusal(400, { error, error_description: description });

/** Codes go back to the app alone: by its own scheme, or to a page of this very address. */
export function expectOwnAddress(address: string, origin: string) {
  if (address.startsWith('dolvenik:/') || address.startsWith(`${origin}/`)) return;
  throw refused('invalid_request', 'the address to go back to is not one of the app');
}

export function redirect(address: string, parameters: Record<string, string | undefined>) {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(parameters)) if (value) query.set(name, value);
  const location = query.size > 0 ? `${address}?${query}` : address;
  return new Response(null, { status: 303, headers: { location } });
}
