import { getText, setValue } from './protectedStore';

/** The tokens that this session has had, the present one last: each renewal brings another. */
let tokens: string[] = [];

export const isStillStored = async (token: string) => (await getText('token')) === token;

/** Keeps the new token, unless somebody else has signed in while it was on its way. */
export async function renew(from: string, to: string) {
  if (!(await isStillStored(from))) return false;
  await setValue('token', to);
  tokens = [...(tokens.at(-1) === from ? tokens : [from]), to];
  return true;
}

/** Whether the session that had this token is the one that is signed in now. */
export async function isOfCurrentSession(token: string | undefined) {
  const stored = await getText('token');
  return stored === token || (tokens.at(-1) === stored && tokens.some((own) => own === token));
}

/**
 * Gives the question whether the session of this moment still lasts. An answer that comes after a
 * sign-out must not become the next seller's outlet or profile. What is asked for while something
 * else decides whether it counts (a check of the session, say) names that too, and waits for it.
 */
export async function rememberSession(counts: Promise<boolean> | true = true) {
  const token = await getText('token');
  return async () => (await counts) && isOfCurrentSession(token);
}
