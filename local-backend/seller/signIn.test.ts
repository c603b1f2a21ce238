/*
 * Checks the seller's sign-in through the server's own calls: how long a token lasts, what ends a
 * session, how a new seller gets in and how SMS codes are limited. Each phone keeps its own token,
 * so two of them can stand for two devices of one seller. The control moves the server's clock and
 * reads the codes that were sent, so nothing has to wait or receive a message. The reset before
 * each test matters because most of them use the same phone number.
 */
import { controlOf } from '../control';
import { phone, serverForTests } from '../testing/phone';

const address = serverForTests();
const control = () => controlOf(address());
beforeEach(() => control().reset());

const SIGNATURE = `iVBORw0KGgo${'A'.repeat(20)}`;
const refreshPath = '/auth/public/auth/token/refresh';

/**
 * The refresh call accepts no Authorization header, so it is made from a fresh phone that never
 * signed in, with the token in the body. The result is read from the data, as a failed renewal is
 * told there.
 */
const renew = async (token: string) =>
  (await phone('any').call('POST', refreshPath, { accessToken: token })).answer.data;

test('a token expires, is renewed, and ends with the sign-out', async () => {
  const device = phone('first');
  await device.signIn('9580000001');
  expect(await device.call('GET', '/auth/secured/user')).toMatchObject({
    status: 200,
    answer: { surname: 'Смирнова', phoneNumber: '9580000001' },
  });

  // The expired token is no longer good for calls, yet it is exactly what the renewal takes: the
  // session behind it is still open.
  await control().passTime(3600);
  expect((await device.call('GET', '/auth/secured/user')).status).toBe(401);
  const renewed = await renew(device.token);
  expect(renewed.result).toBe('SUCCESS');
  device.token = renewed.token;
  expect((await device.call('GET', '/auth/secured/auth/logout')).status).toBe(200);
  expect((await device.call('GET', '/auth/secured/user')).status).toBe(401);
  // The sign-out ends the session and not just the token, so this token can't be renewed either,
  // though it has only just been issued.
  expect((await renew(device.token)).result).toBe('FAILED');
});

test('a sign-in on another device ends the older session for good', async () => {
  const older = phone('older');
  const newer = phone('newer');
  await older.signIn('9580000001');
  await newer.signIn('9580000001');
  expect(await older.call('GET', '/auth/secured/user')).toMatchObject({
    status: 401,
    answer: { resultTitle: 'Вход с другого устройства' },
  });
  // No time has passed, so it isn't age that fails this token; its session was ended by the newer
  // sign-in.
  expect((await renew(older.token)).result).toBe('FAILED');
  expect((await newer.call('GET', '/auth/secured/user')).status).toBe(200);
});

test('tokens that were changed, or belong to a dealer, open nothing', async () => {
  const device = phone('first');
  await device.signIn('9580000001');
  // Replaces the seller's number in the middle part and puts the old signature back, so the
  // signature no longer belongs to the claims.
  const [header, claims = '', signature] = device.token.split('.');
  const changed = Buffer.from(claims, 'base64url').toString().replace('580000001', '580000002');
  device.token = [header, Buffer.from(changed).toString('base64url'), signature].join('.');
  expect((await device.call('GET', '/auth/secured/user')).status).toBe(401);

  // This token is a genuine one, but issued to a dealer; it goes into the seller's phone to show
  // that the two kinds aren't interchangeable.
  const dealer = phone('second', 'dealer');
  const { answer } = await dealer.call('POST', '/gw/public/auth/user/login', {
    username: 'orlova@dealer.example',
    password: 'Dolvenik-1',
  });
  device.token = answer.data.token;
  expect((await device.call('GET', '/auth/secured/user')).status).toBe(401);
});

test('a new seller confirms the number, registers, chooses a password and is known from then on', async () => {
  const device = phone('new');
  const phoneNumber = '9101112233';
  // Asks which step the number has reached. In this test the title goes from 'Регистрация' through
  // 'Пароль' to 'Авторизация', each of them a refusal, as none of the three standings gets a code
  // from this call.
  const standing = async () =>
    (await device.call('POST', '/auth/public/auth/enter', Number(phoneNumber))).answer.resultTitle;
  const questionnaire = {
    firstName: 'Вера',
    surname: 'Новая',
    patronymicName: '',
    outletCode: '1042',
    phoneNumber,
    phoneNumberBonus: null,
    email: null,
    userPhotoUuid: null,
    userSignature: SIGNATURE,
  };
  const register = () => device.call('POST', '/auth/public/auth/register', questionnaire);

  expect(await standing()).toBe('Регистрация');
  // Registering comes too early here: the number has to be confirmed with a code first, and the
  // same questionnaire passes after that.
  expect((await register()).answer.resultInfo).toBe('Номер не был подтверждён по sms');

  const request = { msisdn: Number(phoneNumber), messageType: 'ENTER' };
  await device.call('POST', '/sms/public/sms/send/code', request);
  const code = await control().smsCode(phoneNumber);
  const check = `/sms/public/sms/check/code?msisdn=${phoneNumber}&code=`;
  // A wrong code doesn't use up the right one, which is accepted straight afterwards.
  expect((await device.call('GET', `${check}x`)).answer.resultInfo).toBe(
    'Неверно введен код из SMS',
  );
  expect((await device.call('GET', check + code)).status).toBe(200);

  expect((await register()).status).toBe(200);
  expect(await standing()).toBe('Пароль');
  const choose = (password: string) =>
    device.call('POST', '/auth/public/auth/password', { phoneNumber, password });
  // A refused password leaves the seller without one, so choosing again is still allowed.
  expect((await choose('short')).status).toBe(422);
  expect((await choose('Salon-2077')).status).toBe(200);
  expect(await standing()).toBe('Авторизация');
  expect(await device.signIn(phoneNumber, 'Salon-2077')).toMatchObject({ success: true });
});

test('an SMS code expires, and too many of them block the number for a while', async () => {
  const device = phone('first');
  const send = () =>
    device.call('POST', '/sms/public/sms/send/code', {
      msisdn: '9580000001',
      messageType: 'RECOVERY',
    });
  await send();
  const code = await control().smsCode('9580000001');
  // After 300 on the server's clock the right code is refused.
  await control().passTime(300);
  const check = `/sms/public/sms/check/code?msisdn=9580000001&code=${code}`;
  expect((await device.call('GET', check)).status).toBe(422);

  // Four more codes make five with the one sent at the start, and the sixth is refused. Once 600
  // has passed, sending works again.
  for (let sent = 1; sent < 5; sent += 1) await send();
  expect((await send()).answer.resultTitle).toBe('Номер временно заблокирован.');
  await control().passTime(600);
  expect((await send()).status).toBe(200);
});
