import { call } from '../core/call';
import { oneOf, record, textLike } from '../core/shapes';
import { memory, type World } from '../core/world';
import { refused } from './answers';
import { signedIn } from './doors';

interface Tariff {
  billingId: string;
  slug: string;
  name: string;
  abonentFee: number;
  abonentFeePeriod: 'day' | 'month' | '30days';
  internetPackage: number;
  internetPackageUom: string;
  callsPackageOtherRussia: number;
  callsPackageOtherRussiaUom: string;
  smsPackageRussia: number;
  unlimitedPhoneCallsKumra: string;
  unlimitedMedia: Record<string, boolean>;
  defaultTariffForNumberSets: boolean;
}

const common = {
  abonentFeePeriod: 'month',
  internetPackageUom: 'ГБ',
  callsPackageOtherRussiaUom: 'мин',
  unlimitedPhoneCallsKumra: 'Безлимит на номера Kumra',
  unlimitedMedia: { telegram: true, whatsapp: true, vkontakte: false },
} as const;

export const tariffs: Tariff[] = [
  {
    ...common,
    billingId: '1101',
    slug: 'svoy-krug',
    name: 'Свой круг',
    abonentFee: 450,
    internetPackage: 15,
    callsPackageOtherRussia: 500,
    smsPackageRussia: 50,
    defaultTariffForNumberSets: true,
  },
  {
    ...common,
    billingId: '1102',
    slug: 'bolshe-interneta',
    name: 'Больше интернета',
    abonentFee: 700,
    internetPackage: 50,
    callsPackageOtherRussia: 800,
    smsPackageRussia: 100,
    defaultTariffForNumberSets: false,
  },
];

const additionalServiceCategories = [
  {
    id: 1,
    name: 'Безопасность',
    additionalServices: [
      { billingId: '2101', name: 'Защита от спама', price: 59 },
      { billingId: '2102', name: 'Антивирус', price: 99 },
    ],
  },
  {
    id: 2,
    name: 'Развлечения',
    additionalServices: [{ billingId: '2201', name: 'Музыка без рекламы', price: 149 }],
  },
];

const installmentsOf = ({ abonentFee }: Tariff) => [
  { name: 'NOT_INSTALLMENT', billingId: '3100', firstPayment: abonentFee, secondPayment: 0 },
  {
    name: 'INSTALLATION_10_DAYS',
    billingId: '3110',
    firstPayment: Math.ceil(abonentFee / 3),
    secondPayment: abonentFee - Math.ceil(abonentFee / 3),
  },
];

/** The web shop's site of each branch. A sale of an eSIM profile still ends as a failed one. */
const regions = [
  { branchId: '501', siteId: 'moscow', simTypes: ['sim', 'eSim'] },
  { branchId: '502', siteId: 'kazan', simTypes: ['sim'] },
];

const isBeautiful = (msisdn: string) => /(\d)\1\1$/.test(msisdn);

/** Numbers that nobody has, the same in every world. */
const freeNumbers = memory(
  () => new Set(Array.from({ length: 300 }, (_, index) => String(79583000000 + index * 37))),
);

const PAGE = 20;

const categorised = (numbers: string[]) => ({
  categoryNumbers: [
    {
      price: 0,
      categorySlug: 'normal',
      numbersList: numbers.filter((msisdn) => !isBeautiful(msisdn)),
    },
    { price: 1000, categorySlug: 'silver', numbersList: numbers.filter(isBeautiful) },
  ].filter(({ numbersList }) => numbersList.length > 0),
});

export const priceOfNumber = (msisdn: string) => (isBeautiful(msisdn) ? 1000 : 0);

/** Takes a number out of the shop; false when somebody else was faster. */
export const takeNumber = (world: World, msisdn: string) => freeNumbers(world).delete(msisdn);

const site = oneOf(...regions.map(({ siteId }) => siteId));

function knownTariff(billingId: string) {
  const tariff = tariffs.find((one) => one.billingId === billingId);
  if (tariff) return tariff;
  throw refused({ resultInfo: 'Тариф не найден' }, 404);
}

export const shopDirectory = [
  call(
    'GET /eshoporders/api/v1/Directory/ShopRegions',
    signedIn,
    { query: record({ SimType: oneOf('sim', 'eSim') }) },
    ({ query }) => ({
      data: regions
        .filter(({ simTypes }) => simTypes.includes(query.SimType))
        .map(({ branchId, siteId }) => ({ branchId, siteId })),
    }),
  ),
  call(
    'GET /eshoporders/api/v1/Directory/ShopTariffs',
    signedIn,
    { query: record({ SiteId: site, ClientType: oneOf('b2c') }) },
    () => ({ tariffsList: tariffs }),
  ),
  call(
    'GET /eshoporders/api/v1/Directory/ShopNumbers',
    signedIn,
    { query: record({ SiteId: site, IndexSeed: textLike(/^\d+$/, 'a whole number') }) },
    ({ query, world }) => {
      const free = [...freeNumbers(world)];
      const first = (Number(query.IndexSeed) * PAGE) % free.length;
      return categorised(free.slice(first, first + PAGE));
    },
  ),
  call(
    'GET /eshoporders/api/v1/Directory/ShopNumbers/Search',
    signedIn,
    { query: record({ SiteId: site, Query: textLike(/^\d+$/, 'digits') }) },
    ({ query, world }) =>
      categorised([...freeNumbers(world)].filter((msisdn) => msisdn.includes(query.Query))),
  ),
  call('GET /simsellservice/api/v1/Tariffs/:id/services', signedIn, {}, ({ path }) => {
    knownTariff(path.id);
    return { additionalServiceCategories };
  }),
  call('GET /simsellservice/api/v1/Tariffs/:id/installments', signedIn, {}, ({ path }) => ({
    installments: installmentsOf(knownTariff(path.id)),
  })),
];
