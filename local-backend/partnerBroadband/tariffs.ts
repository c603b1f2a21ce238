/**
 * Builds the fixed list of broadband tariffs, each carrying the options of its service classes.
 * The options stand once in a common table, and a tariff picks its own from it by service id, so
 * adding an option there adds it to each tariff with that class. The four class constants are
 * shared objects that are compared both by id and by identity, so tariffs must name these
 * constants, not equal copies.
 */
const INTERNET = { svcClassId: 1, svcClassType: 'Интернет' };
const TV = { svcClassId: 2, svcClassType: 'Интерактивное ТВ' };
const PHONE = { svcClassId: 3, svcClassType: 'Домашний телефон' };
const SMART_HOME = { svcClassId: 4, svcClassType: 'Умный дом' };

type ServiceClass = typeof INTERNET;

const option = (id: number, { svcClassId }: ServiceClass, name: string, roubles: number) => ({
  id,
  serviceId: svcClassId,
  name,
  speed: '0 Мбит/с',
  fee: `${roubles} ₽/мес.`,
  isBase: false,
});

const base = (...what: Parameters<typeof option>) => ({ ...option(...what), isBase: true });

/**
 * Where a speed is given, it stands after the spread, or the "0 Мбит/с" from option would win.
 */
const OPTIONS = [
  { ...base(11, INTERNET, 'Оптимальный', 450), speed: '100 Мбит/с' },
  {
    ...base(12, INTERNET, 'Скоростной', 650),
    speed: '500 Мбит/с',
    unlimitedInternetInfo: 'Без ограничения трафика днем и ночью',
  },
  option(13, INTERNET, 'Аренда роутера', 100.1),
  option(14, INTERNET, 'Постоянный IP-адрес', 200.2),
  base(21, TV, 'Стартовый, 120 каналов', 250),
  base(22, TV, 'Расширенный, 210 каналов', 420),
  option(23, TV, 'Кино и сериалы', 299),
  option(24, TV, 'Детские каналы', 99),
  base(31, PHONE, 'Местные звонки без ограничений', 190),
  option(41, SMART_HOME, 'Видеонаблюдение', 350),
  option(42, SMART_HOME, 'Датчик протечки', 49.5),
];

/**
 * The includes tests compare references, while the filter compares ids. For [INTERNET, TV] it
 * keeps the options 11 to 14 and 21 to 24.
 */
const tariff = (tariffId: number, publicName: string, svcClassTypes: ServiceClass[]) => ({
  tariffId,
  publicName,
  marketInfo: '',
  fee: null,
  isPromo: false,
  isTV: svcClassTypes.includes(TV) ? 'От 120 каналов, пауза и перемотка' : '',
  trafficType: svcClassTypes.includes(INTERNET) ? 'Безлимитный интернет' : null,
  trafficMb: null,
  trafficMbPrice: null,
  emailNeeded: false,
  techs: svcClassTypes.map(({ svcClassId }) => ({ serviceId: String(svcClassId), techId: '7' })),
  svcClassTypes,
  options: OPTIONS.filter(({ serviceId }) =>
    svcClassTypes.some(({ svcClassId }) => svcClassId === serviceId),
  ),
});

/**
 * The overrides follow the spread, as tariff itself sets fee to null, which the last tariff keeps.
 * For 502 the fee is 450 + 250 = 700, the cheapest base option of each class.
 */
export const TARIFFS = [
  { ...tariff(501, 'Просто интернет', [INTERNET]), fee: 'от 450 ₽/мес.' },
  {
    ...tariff(502, 'Интернет и ТВ', [INTERNET, TV]),
    fee: 'от 700 ₽/мес.',
    marketInfo: 'Подключение и ТВ-приставка бесплатно при заявке до конца месяца.',
    isPromo: true,
    emailNeeded: true,
  },
  { ...tariff(503, 'Только телевидение', [TV]), fee: 'от 250 ₽/мес.' },
  tariff(504, 'Весь дом', [INTERNET, TV, PHONE, SMART_HOME]),
];
