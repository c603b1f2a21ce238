/*
 * Plays a seller's phone against a test server and checks the ways a SIM card leaves the shop,
 * along with the photo storage. The tests share the server's address and one seller. Before each
 * of them the backend is reset and the seller signs in again, so a card sold in one test is in
 * stock for the next. The card and phone numbers are those of the fixed cards in simCards.ts and
 * have to change together with them.
 */
import { randomUUID } from 'node:crypto';
import { controlOf } from '../control';
import { phone, serverForTests } from '../testing/phone';

const address = serverForTests();
const seller = phone('till');
// The seller object outlives a test, so its old token is emptied before the new sign-in; otherwise
// the sign-in would start with a token from before the reset.
beforeEach(async () => {
  await controlOf(address()).reset();
  seller.token = '';
  await seller.signIn('9580000001');
});

/**
 * A function, so that each request gets its own requestUuid and a test can spread or take apart
 * the result without touching another's.
 */
const client = () => ({
  requestUuid: randomUUID(),
  clientInfo: {
    birthPlace: 'г. Москва',
    birthDate: '1990-05-17T00:00:00.000Z',
    gender: 1,
    firstName: 'Ирина',
    lastName: 'Белова',
    middleName: 'Олеговна',
    signature: `iVBORw0KGgo${'A'.repeat(20)}`,
  },
  clientIdentityCard: {
    citizenship: 'Российская Федерация',
    issuedId: '770-001',
    issuedBy: 'ГУ МВД РОССИИ ПО Г. МОСКВЕ',
    issuedDate: '2010-06-01T00:00:00.000Z',
    series: '4510',
    number: '654321',
    typeId: 1,
  },
  clientAddress: { region: 'Москва', city: 'г Москва', street: 'ул Лесная', house: '5' },
  isInformation: {
    isAgreeUseSubscriberInfo: false,
    isPersonalDataDelegation: false,
    isRefuseSmsAdvertising: false,
    isNotAcceptDs: false,
    isNotTariffSms: false,
  },
  geolocation: '',
  isConfirmData: false,
});

/**
 * The ICC and number of each pair belong to the same stock card; a pair that doesn't match is
 * refused.
 */
const first = { ICC: '89701580000000000013', msisdn: '79582000001' };
const second = { ICC: '89701580000000000021', msisdn: '79582000002' };

/**
 * Hands back the body without the status, since the outcome of a sale, even a failed one, stands
 * in resultType.
 */
const sell = async (...subscriberInfo: (typeof first)[]) => {
  const body = { ...client(), subscriberInfo };
  return (await seller.call('POST', '/simcard/secured/simcard/clients/', body)).answer;
};
const availability = (icc: string) =>
  seller.call('POST', '/simcard/api/v1/SimCard/availability', { icc });

test('a stock card can be sold once, and the sale tells which cards it could not sell', async () => {
  expect((await availability(first.ICC)).answer).toMatchObject({ msisdn: first.msisdn });
  expect(await sell(first)).toEqual({ resultType: 'OK', resultBody: null });
  expect((await availability(first.ICC)).answer.resultInfo).toBe('SIM-карта уже продана');
  // The first card was sold two steps earlier and the second is still free, so the sale goes
  // through in part: the result is OK, and the number that failed is listed.
  expect(await sell(first, second)).toMatchObject({
    resultType: 'OK',
    resultBody: { errorResultNumbers: first.msisdn },
  });
  // The ICC ending in 039 belongs to the number ending in 003, so the pair doesn't fit. It is the
  // sole card of the request, which turns the whole answer into an ERROR with a line for each
  // reason.
  expect(await sell({ ...second, ICC: '89701580000000000039' })).toMatchObject({
    resultType: 'ERROR',
    resultInfo: expect.stringMatching(/\n79582000002: \S+/),
  });
});

test('a chosen number is taken from the shop, bound to a card and registered in time', async () => {
  // A card for a new number: it has no msisdn of its own until one is bound to it.
  const icc = '89701580000000000054';
  const rate = { name: 'Свой круг', billingId: '1101', slug: 'svoy-krug', price: 450 };
  const shop = '/eshoporders/api/v1/Directory/ShopNumbers/Search?SiteId=moscow&Query=';
  // Counts categories, not numbers. With all eleven digits as the query it gives 1 while the
  // number is free and 0 once it is taken.
  const found = async (digits: string) =>
    (await seller.call('GET', shop + digits)).answer.categoryNumbers.length;
  const msisdn = '79583000037';
  const preSale = {
    msisdn,
    msisdnCategory: 1,
    branchId: '501',
    tariffSlug: 'svoy-krug',
    simTypeId: 1,
    siteId: 'moscow',
    icc,
    rate,
  };
  expect(await found(msisdn)).toBe(1);
  const { answer } = await seller.call('POST', '/simsellservice/api/v1/SimSale/Sell', preSale);
  expect(await found(msisdn)).toBe(0);
  // Repeating the same request is answered with statusId 8 and nothing but the number, so the
  // order and card ids for the binding have to come from the first answer.
  const again = await seller.call('POST', '/simsellservice/api/v1/SimSale/Sell', preSale);
  expect(again.answer).toEqual({ msisdn, statusId: 8 });

  const bound = await seller.call('POST', '/simcard/api/v1/SimCard/binding', {
    ...client(),
    subscriberInfo: { icc, msisdn, eshopOrderId: answer.eShopOrderId },
    branchId: '501',
    isTopUpPhoneBalance: false,
    amount: 20_000,
    simCardId: answer.simCardId,
    simTypeId: 1,
    ICC: icc,
    msisdnPrice: 0,
    msisdnCategory: 1,
    services: [],
  });
  expect(bound.answer).toMatchObject({ resultType: 'OK' });
  // The status is asked for afresh on each call, because it moves on with the server's clock: 1
  // right after the binding and 3 once 10 has passed on that clock. The test itself doesn't wait.
  const status = async () => {
    const body = { simCardIds: [answer.simCardId] };
    const current = await seller.call('POST', '/simsellservice/api/v1/SimSale/SimStatus', body);
    return current.answer.simCards[0].statusId;
  };
  expect(await status()).toBe(1);
  await controlOf(address()).passTime(10);
  expect(await status()).toBe(3);
});

test('a number is transferred at a free hour, once', async () => {
  const oldNumber = '9161234567';
  const check = () =>
    seller.call('POST', '/simcard/secured/mnp/check', { newNumber: first.msisdn, oldNumber });
  const slotsOf = async (day: string, hours: number) => {
    const path = `/simcard/secured/mnp/timeslots/${oldNumber}/day/${day}?hours=${hours}`;
    return (await seller.call('GET', path)).answer.resultBody as string[];
  };
  expect((await check()).status).toBe(200);
  const earliest = await seller.call('GET', `/simcard/secured/mnp/earliest/timeslots/${oldNumber}`);
  const slot: string = earliest.answer.resultBody.earliestTimeSlot;
  // The slot carries no zone, and without the added Z it would be read in the zone of the machine.
  // Two days on, a slot of 2030-05-06T10:00:00 gives 2030-05-08.
  const later = new Date(Date.parse(`${slot}Z`) + 48 * 3600 * 1000).toISOString().slice(0, 10);
  expect(await slotsOf(later, 0)).toHaveLength(12);
  // Eleven hours east of Moscow, a working day reaches into the next calendar day.
  const far = await slotsOf(later, 11);
  expect(new Set(far.map((time) => time.slice(0, 10))).size).toBe(2);

  const { clientInfo, ...rest } = client();
  const transfer = (portingDate: string) =>
    seller.call('POST', '/simcard/secured/mnp/transfer', {
      ...rest,
      clientInfo: { ...clientInfo, portingDate, mnpMsisdn: oldNumber },
      subscriberInfo: first,
      isConfirmData: true,
    });
  // The refused hour must leave the card and the old number untouched, as the next line transfers
  // the same pair successfully.
  expect((await transfer(`${later}T03:00:00.000Z`)).status).toBe(422);
  expect((await transfer(`${slot}.000Z`)).status).toBe(200);
  // The check still answers after the transfer, now with a warning, while the card itself is no
  // longer available.
  expect((await check()).answer.warnings).toEqual(['По этому номеру уже есть заявка на перенос']);
  expect((await availability(first.ICC)).status).toBe(422);
});

test('a photo can be fetched again until it is deleted, and only pictures are taken', async () => {
  const store = `${address()}/seller/prod/kordealer/secured/fs/DOLVENIK_PHOTO_PROFILE`;
  const headers = { Authorization: `Bearer ${seller.token}` };
  // Calls fetch directly, since fetch sets the multipart content type with its boundary from the
  // FormData; the headers therefore carry the token alone.
  const upload = async (content: Uint8Array<ArrayBuffer>) => {
    const body = new FormData();
    body.append('dataFile', new File([content], 'photo.png'));
    return (await fetch(`${store}/file/`, { method: 'POST', headers, body })).json();
  };
  // Both uploads are named photo.png, so it is the content that decides: these ten bytes are
  // taken, twenty zero bytes are not.
  const picture = Uint8Array.from(Buffer.from('89504e470d0a1a0a00ff', 'hex'));
  expect(await upload(new Uint8Array(20))).toMatchObject({ resultType: 'ERROR' });
  const { fileUuid } = await upload(picture);
  const download = () => fetch(`${store}/file/${fileUuid}/download`, { headers });
  expect(new Uint8Array(await (await download()).arrayBuffer())).toEqual(picture);
  const remove = () =>
    seller.call('DELETE', `/kordealer/secured/fs/DOLVENIK_PHOTO_PROFILE/${fileUuid}`);
  expect(await remove()).toMatchObject({ status: 200, answer: { resultType: 'OK' } });
  expect((await download()).status).toBe(404);
  // Deleting a second time still has status 200 and reports the failure in resultType, unlike the
  // download, which turns into a 404.
  expect(await remove()).toMatchObject({ status: 200, answer: { resultType: 'ERROR' } });
});
