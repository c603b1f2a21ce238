/*
 * Signs claims as compact JSON Web Tokens and reads them back. Both ways go through `signatureOf`,
 * which takes its key from the world, so a token from one world finds no match in another.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { memory, type World } from './world';

const HEADER = Buffer.from(JSON.stringify({ alg: 'HS256', typ: 'JWT' })).toString('base64url');

const secret = memory(() => randomBytes(32));

const signatureOf = (world: World, content: string) =>
  createHmac('sha256', secret(world)).update(content).digest();

/** A JSON Web Token with these claims. */
export function signToken(world: World, claims: Record<string, unknown>) {
  const content = `${HEADER}.${Buffer.from(JSON.stringify(claims)).toString('base64url')}`;
  return `${content}.${signatureOf(world, content).toString('base64url')}`;
}

/** The claims of a token that was signed in this world. */
export function readToken(world: World, token: string): Record<string, unknown> | undefined {
  const [header = '', claims = '', signature = ''] = token.split('.');
  const given = Buffer.from(signature, 'base64url');
  const expected = signatureOf(world, `${header}.${claims}`);
  // `timingSafeEqual` throws when the lengths differ, so a cut-off signature has to be turned away
  // by its length first. SHA-256 gives 32 bytes.
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  return JSON.parse(Buffer.from(claims, 'base64url').toString());
}
