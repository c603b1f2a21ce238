/*
 * Checks over HTTP who may call the order service and how often a client's code may be sent. Both
 * tests share one signed-in seller and one server.
 */
import { controlOf } from '../control';
import { phone, serverForTests } from '../testing/phone';

const address = serverForTests();
const seller = phone('counter');
beforeAll(() => seller.signIn('9580000001'));

test('the services open only to the credential together with its header', async () => {
  const { auth, header } = (await seller.call('GET', '/configfront/api/v1/Config/pelorin')).answer;
  const handbooks = `${address()}/seller/stage/service/dolvenik-broadbandconnectionorderservice/dv/api/v1/BroadbandConnectionOrder/GetHandbooks`;
  const statusWith = async (headers: Record<string, string>) =>
    (await fetch(handbooks, { headers })).status;

  // The config names the header, and the header's value is its own name. Lacking it gives 403,
  // while the seller's own token gives 401 even with it.
  expect(await statusWith({ Authorization: `Basic ${auth}`, [header]: header })).toBe(200);
  expect(await statusWith({ Authorization: `Basic ${auth}` })).toBe(403);
  expect(await statusWith({ Authorization: `Bearer ${seller.token}`, [header]: header })).toBe(401);
});

test('a code is sent once a minute and three times in all; a refusal tells how long to wait', async () => {
  const askForCode = () =>
    seller.call('POST', '/verificationservice/api/v2/Tokens/79580001001', { templateId: 1 });
  // Each round sends one code and is refused a second. After the third the wait runs from the
  // first code, hence more than 60 seconds.
  for (let sent = 1; sent <= 3; sent += 1) {
    expect((await askForCode()).status).toBe(200);
    const { status, answer } = await askForCode();
    expect([status, answer.waitingTime > 60]).toEqual([429, sent === 3]);
    await controlOf(address()).passTime(60);
  }
});
