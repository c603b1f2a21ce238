/*
 * Drives a local server through a test phone and checks the sales history, the outlets that refuse
 * a seller, an employee's right to sell and the info-block pages. Each test begins with a reset
 * server and a fresh sign-in, so nothing that one test changes reaches the next.
 */
import { controlOf } from '../control';
import { DAY } from '../core/time';
import { phone, serverForTests } from '../testing/phone';

const address = serverForTests();
const seller = phone('counter');
beforeEach(async () => {
  await controlOf(address()).reset();
  // The phone object outlives the reset, so the token of the previous test is dropped before the
  // new sign-in.
  seller.token = '';
  await seller.signIn('9580000001');
});

describe('sales history', () => {
  const report = async (kind: 'short' | 'full', from: string, to: string) =>
    seller.call(
      'GET',
      `/saleshistoryservice/api/v1/SalesReport/${kind}?DateFrom=${from}&DateTo=${to}`,
    );
  const salesBetween = async (from: string, to: string): Promise<Record<string, string>[]> =>
    (await report('full', from, to)).answer.sales;
  // The range ends a day ahead, so that an entry wrongly dated in the future would be returned and
  // caught by the check against the present time.
  const everything = () =>
    salesBetween('2023-01-01T00:00:00.000Z', new Date(Date.now() + DAY).toISOString());

  test('goes back a year from now, with every kind of entry and months without any', async () => {
    const sales = await everything();
    // The dates arrive without a zone. With the Z added, Date.parse reads them as UTC and not as
    // the local time of the machine.
    const times = sales.map(({ serviceDate }) => `${serviceDate}Z`);
    // ISO times in one format sort as text in the order of time, so the reversed sort means newest
    // first.
    expect(times).toEqual([...times].sort().reverse());
    expect(times.every((time) => Date.parse(time) <= Date.now())).toBe(true);
    // Date.UTC carries a negative month into the year before: in February, three months ago is
    // month -2, which is November. The day defaults to the first, so a short month cannot spill
    // over into the next.
    const monthsAgo = (months: number) => {
      const today = new Date();
      return new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - months))
        .toISOString()
        .slice(0, 7);
    };
    const idle = Array.from({ length: 12 }, (_, months) => months).filter(
      (months) => !times.some((time) => time.startsWith(monthsAgo(months))),
    );
    // Counted back from the current month, which is 0: the third and the seventh have to be empty
    // and the other ten must have entries.
    expect(idle).toEqual([3, 7]);
    const states = sales.map(({ saleTypeName, mnpStatus }) => [saleTypeName, mnpStatus].join(' '));
    // join writes a missing status as nothing, hence the space at the end of some of these. A
    // transfer occurs both with and without a status.
    expect([...new Set(states)].sort()).toEqual([
      'VSM ',
      'Перевод в Kumra ',
      'Перевод в Kumra Выполнена',
      'Перевод в Kumra Запланирована',
      'Перевод в Kumra Отклонена',
      'Продажа SIM ',
    ]);
  });

  test('the full report takes whole days, the short one exact times', async () => {
    // The newest entry in a range that closed ten days ago, so its day is certainly over.
    const [latest = {}] = await salesBetween(
      new Date(Date.now() - 30 * DAY).toISOString(),
      new Date(Date.now() - 10 * DAY).toISOString(),
    );
    const day = latest.serviceDate?.slice(0, 10);
    const midnight = `${day}T00:00:00.000Z`;
    // Both ends are the same instant, yet the full report has to return the whole of that day.
    const sales = await salesBetween(midnight, midnight);
    expect(sales).toContainEqual(latest);
    expect(sales.every(({ serviceDate }) => serviceDate?.startsWith(String(day)))).toBe(true);

    const countsUntil = async (time: string) => {
      const { answer } = await report('short', midnight, time);
      return answer.saleCount.count + answer.transferCount.count + answer.vsmCount.count;
    };
    // The short report takes the same range literally and counts nothing; stretched to the last
    // millisecond of the day, it has to agree with the full one.
    expect(await countsUntil(midnight)).toBe(0);
    expect(await countsUntil(`${day}T23:59:59.999Z`)).toBe(sales.length);
  });

  // The first two fail on their form, one having no time and the other no milliseconds. The third
  // has the right form, but June has 30 days.
  test.each([
    ['2026-01-01', /a time in UTC/],
    ['2026-01-01T00:00:00Z', /a time in UTC/],
    ['2026-06-31T00:00:00.000Z', /no such time/],
  ])('refuses the time %s', async (time, reason) => {
    const { status, answer } = await report('short', time, '2026-07-01T00:00:00.000Z');
    expect([status, answer.message]).toEqual([400, expect.stringMatching(reason)]);
  });
});

test('an outlet can pass its check and still take no new seller', async () => {
  const check = (code: string) =>
    seller.call('GET', `/kordealer/secured/subunit/check/info/outletCode/${code}`);
  const change = (code: string) =>
    seller.call('POST', `/salesofficelimitationsservice/api/v1/ActiveSalesOffice/${code}`, {});
  const reason = { message: expect.stringMatching(/\S/) };
  for (const [code, status] of [
    ['3004', 409],
    ['3005', 403],
  ] as const) {
    // The check has to give no warning, so the refusal comes only with the change itself.
    expect((await check(code)).answer.message).toBeUndefined();
    expect(await change(code)).toMatchObject({ status, answer: reason });
  }
  // An ordinary outlet accepts the same call, which shows that the refusals above depend on the
  // outlet.
  expect((await change('2077')).status).toBe(200);
});

test('an employee of the operator may sell in some outlets only', async () => {
  // Replaces the seller who was signed in before the test with the employee.
  seller.token = '';
  await seller.signIn('9580000011');
  const isAvailable = async (firstName: string, outlet: string) => {
    const names = `FirstName=${firstName}&LastName=Орлов&MiddleName=Юрьевич`;
    const path = '/UserCreationChecksService/api/v1/checks/byMsisdn/79580000011';
    const query = `${names}&OfficeId=${outlet}`;
    return seller.call('GET', `${path}/isKumraEmployeeSalesAvailable?${query}`);
  };
  expect((await isAvailable('Максим', '3006')).answer).toMatchObject({
    isKumraEmployeeSalesAvailable: false,
    kumraEmployeeSalesErrorMessage: expect.stringMatching(/\S/),
  });
  expect((await isAvailable('Максим', '2077')).answer.isKumraEmployeeSalesAvailable).toBe(true);
  // A name that does not fit the number is a 404, not an answer of false.
  expect((await isAvailable('Илья', '2077')).status).toBe(404);
});

test('info blocks lead to pages at the address that the caller knows', async () => {
  const backEnd = controlOf(address());
  const read = async () => (await fetch(`${address()}/remote-config`)).json();
  expect((await read()).infoBlock).toBe('disabled');
  // The server has to replace {backEnd} with the address it was called at, or the fetch below has
  // no valid URL.
  await backEnd.setRemoteValue('infoBlock', '{backEnd}/info-pages/bonuses?user=');
  const page = await fetch(`${(await read()).infoBlock}<580000001>`);
  // The angle brackets sent as the user have to come back escaped, as text and not as markup.
  expect(await page.text()).toContain('&lt;580000001&gt;');
});
