/*
 * Suggests addresses from a directory and checks whether a house can be connected. The check
 * stores each house it finds fit under its OrponId, and lineTo later gives that line back, so
 * whatever calls lineTo depends on a check made before it in the same world. Both calls first look
 * up the seller by UserName and refuse an unknown one.
 */
import { call } from '../core/call';
import { filled, oneOf, optional, record, text } from '../core/shapes';
import { memory, type World } from '../core/world';
import { done, refused, regionCode, sellerNamed, withCredential } from './access';
import { directory, identifierOf, LEVELS } from './directory';

/** What the partner can lay to a house. */
interface Line {
  Technology: string;
  MaxSpeed: number;
  /**
   * Turns the answer of the check from status 1 into status 2 and takes the place of the usual
   * status name.
   */
  remark?: string;
  /**
   * The answer of the check does not mention it; it is kept with the stored line and reaches those
   * who call lineTo.
   */
  hasNoInstallers?: boolean;
}

/**
 * The line for a house whose number is not listed below.
 */
const FIBRE: Line = { Technology: 'FTTx', MaxSpeed: 500 };

/** The number of the house decides, so that any address of a sale can be checked too. */
export const HOUSES_THAT_DIFFER: Record<string, { about: string; line: Line | 'none' | 'fault' }> =
  {
    5: {
      about: 'can be connected, but no installer is free',
      line: { ...FIBRE, hasNoInstallers: true },
    },
    7: {
      about: 'can be connected with a remark, and at lower speeds',
      line: {
        Technology: 'PON',
        MaxSpeed: 200,
        remark: 'Подключение возможно после обследования дома',
      },
    },
    13: { about: 'cannot be connected', line: 'none' },
    99: { about: 'the check ends in an error', line: 'fault' },
  };

/**
 * Regions without an entry are answered with 99.
 */
const KLADR_REGIONS: Record<string, string> = { 'RU-MOW': '77', 'RU-MOS': '50', 'RU-TA': '16' };

/** The houses that a check has found fit, by their `OrponId`. */
const checked = memory(() => new Map<string, Line & { VsmOrderId: number }>());

/**
 * Houses that cannot be connected or whose check ends in an error are not stored, so they are
 * refused here just like an address nobody has checked.
 */
export function lineTo(world: World, OrponId: string) {
  const line = checked(world).get(OrponId);
  if (!line) throw refused('Адрес не проверен');
  return line;
}

const part = optional(text);

/**
 * The names from Region to Street must stay as they are: each one with "Name" added, such as
 * CityName, is the directory field that it is compared with.
 */
const search = record({
  query: filled,
  searchType: oneOf(...LEVELS),
  UserName: filled,
  Region: part,
  District: part,
  City: part,
  Locality: part,
  Street: part,
  StreetType: part,
});

/**
 * Where a field allows a single value, it is a constant of this call, and any other value is
 * refused.
 */
const check = record({
  District: part,
  City: part,
  Locality: part,
  Street: part,
  PostCode: part,
  House: filled,
  OrderRegionCode: regionCode,
  Entrance: filled,
  Floor: filled,
  Flat: part,
  FullAddress: part,
  Settlement: part,
  Region: filled,
  Area: part,
  Block: part,
  HouseFiasId: part,
  StreetFiasId: part,
  CityFiasId: part,
  RegionFiasId: part,
  Name: oneOf('DVCHECK'),
  Surname: oneOf('DVCHECK'),
  Channel: oneOf('16'),
  IsDeleteOrder: oneOf('false'),
  Msisdn: oneOf('79058000000'),
  UserName: filled,
});

/**
 * Dots, commas and bars separate words just as spaces do: "ул. Баумана, 17" becomes "ул",
 * "баумана" and "17".
 */
const wordsOf = (words: string) => words.toLowerCase().split(/[\s|,.]+/);

export const addressCalls = [
  call(
    'GET /dolvenik-dadataintegration/dv/api/v1/DadataIntegration/GetSuggestionAddress',
    withCredential,
    { query: search },
    ({ query: { query, searchType, UserName, StreetType, ...above }, world }) => {
      sellerNamed(world, UserName);
      const DaData = directory
        .filter(({ level, Value, SearchAccuracy: known }) => {
          const words = wordsOf(`${Value} ${level === 'Street' ? known.ShortAddress : ''}`);
          // The first word typed must begin a word of the entry's own Value; the others may also
          // begin a word of a street's ShortAddress. So a street can be narrowed down by typing
          // its city after it, but typing the city alone does not bring up its streets.
          const [first = '', ...others] = wordsOf(query.trim());
          const begins = (start: string) => (word: string) => word.startsWith(start);
          return (
            level === searchType &&
            wordsOf(Value).some(begins(first)) &&
            others.every((start) => words.some(begins(start))) &&
            (!StreetType || known.StreetType === StreetType) &&
            Object.entries(above).every(([kind, name]) => !name || known[`${kind}Name`] === name)
          );
        })
        .map(({ Key, Value, SearchAccuracy }) => ({ Key, Value, SearchAccuracy }));
      return done({ DaData, SearchType: searchType });
    },
  ),

  call(
    'GET /dolvenik-addressinfoservice/dv/api/v1/AddressInfo/CheckAddress',
    withCredential,
    { query: check },
    ({ query, world }) => {
      sellerNamed(world, query.UserName);
      // Only the leading digits count: "7к2" is treated as house 7 and gets PON, while "к7" gives
      // NaN, finds no entry and falls back to FIBRE.
      const line = HOUSES_THAT_DIFFER[Number.parseInt(query.House, 10)]?.line ?? FIBRE;
      if (line === 'fault') throw refused('Система партнера не отвечает. Повтори проверку позже');
      if (line === 'none')
        return done({ StatusId: '0', StatusName: 'Нет технической возможности' });

      const { Region, District, City, Locality, Street, House } = query;
      // Parts left out are joined as empty texts, so the commas keep the rest in place. Flat,
      // entrance and floor are not included: all flats of a house share one OrponId.
      const OrponId = identifierOf([Region, District, City, Locality, Street, House].join());
      // A repeated check keeps the number given at first. New houses count up from 700001, the
      // second getting 700002; this stays unique because entries are not deleted.
      const VsmOrderId = checked(world).get(OrponId)?.VsmOrderId ?? 700_001 + checked(world).size;
      checked(world).set(OrponId, { ...line, VsmOrderId });
      return done({
        StatusId: line.remark ? '2' : '1',
        StatusName: line.remark ?? 'Есть техническая возможность',
        Technology: line.Technology,
        MaxSpeed: line.MaxSpeed,
        OrponId,
        VsmOrderId,
        IsBrisel: query.OrderRegionCode === 'RU-MOW',
        KladrRegion: KLADR_REGIONS[query.OrderRegionCode] ?? '99',
      });
    },
  ),
];
