import { WrongRequest } from './shapes';

/** Lets everybody in. */
export const anybody = () => undefined;

export function expectHeader(headers: Headers, name: string, form: RegExp) {
  const value = headers.get(name);
  if (value === null) throw new WrongRequest(`${name}: this header is missing`);
  if (!form.test(value)) throw new WrongRequest(`${name}: this header has a wrong form`);
  return value;
}

export function expectNoHeader(headers: Headers, ...names: string[]) {
  const surplus = names.find((name) => headers.has(name));
  if (surplus) throw new WrongRequest(`${surplus}: this call goes without this header`);
}

/** What the app sends with every ordinary call, to sellers' and dealers' services alike. */
export function expectAppHeaders(headers: Headers) {
  expectHeader(headers, 'Content-Type', /^application\/json/);
  return {
    version: expectHeader(headers, 'Version', /^\d+\.\d+\.\d+$/),
    deviceId: expectHeader(headers, 'deviceId', /./),
  };
}

/** The token of the "Authorization" header; the empty text when there is none. */
export const bearerToken = (headers: Headers) =>
  /^Bearer (.+)$/.exec(headers.get('Authorization') ?? '')?.[1] ?? '';
