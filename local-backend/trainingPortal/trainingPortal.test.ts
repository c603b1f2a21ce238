/*
 * Takes one new seller through the portal of a running server: a refused and an accepted
 * registration, the password set by the mailed link, a sign-in at the seller's login and a renewal
 * of the token back at the portal. It is a single test because each step needs what the one before
 * it left behind: the account, the link, the password and then the refresh token.
 */
import { controlOf } from '../control';
import { serverForTests } from '../testing/phone';

const address = serverForTests();

const EMAIL = 'novaya@salon.example';
const form = {
  firstname: 'Вера',
  lastname: 'Новая',
  middlename: '',
  birth_date: '1999-02-03',
  create_date: '2030-01-31T10:00:00',
  education: 5,
  email: EMAIL,
  phone: '79101112233',
  sex: 'w',
  pos_id: 1042,
};

/**
 * A body makes the request a POST. Without one `JSON.stringify` returns undefined, so nothing is
 * sent along with the GET, for which `fetch` allows no body.
 */
const ask = (query: Record<string, string>, body?: unknown) =>
  fetch(`${address()}/training-portal/custom_web_template.html?${new URLSearchParams(query)}`, {
    method: body ? 'POST' : 'GET',
    body: JSON.stringify(body),
  });
const registration = async (action: string, body: unknown) =>
  (await ask({ object_code: 'kumra_dolvenik_registration_v1', action }, body)).json();

test('a seller registers, sets the password by the letter, signs in and stays signed in', async () => {
  // Both wrong fields are named in one answer, and the refusal leaves nothing behind that would
  // block the same e-mail in the next request.
  expect(await registration('create_request', { ...form, sex: '', pos_id: null })).toEqual({
    error: 1,
    error_codes: ['invalid_pos_id', 'invalid_sex'],
  });
  expect(await registration('create_request', form)).toEqual({ error: 0 });

  const [letter] = await controlOf(address()).messages();
  const link = new URL(/http\S+/.exec(letter?.text ?? '')?.[0] ?? '');
  // Whatever the link carries goes back unchanged with the password, so the test doesn't depend on
  // the names of its parameters.
  const proof = Object.fromEntries(link.searchParams);
  const choose = (password: string) => registration('set_password', { ...proof, password });
  // A refused password must not use up the link, as the next line uses it again.
  expect((await choose('short')).message).toContain('password_length_less_than_10');
  expect(await choose('Portal-2077')).toEqual({ error: 0 });
  // The link works once: this password is long enough and is still refused, and the sign-in below
  // uses the first one.
  expect((await choose('Portal-2078')).error).toBe(1);

  const signIn = await fetch(`${address()}/seller/prod/auth/public/qiv/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Version: '1.7.24' },
    body: JSON.stringify({
      phoneNumber: '',
      objectCode: 'kumra_auth_token_v1',
      clientId: 'dol_venik',
      grantType: 'password',
      username: EMAIL,
      password: 'Portal-2077',
    }),
  });
  const { refresh_token } = await signIn.json();
  // The token is sent in capitals to show that the renewal accepts it whatever the case of its
  // letters.
  const renewed = await ask({
    object_code: 'kumra_auth_token_v1',
    client_id: 'dol_venik',
    grant_type: 'refresh_token',
    refresh_token: refresh_token.toUpperCase(),
  });
  expect((await renewed.json()).access_token).toBeTruthy();
  expect(renewed.headers.get('x-set-cookie')).toMatch(/^SessionID=\w+;/);
});
