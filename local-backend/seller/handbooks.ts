/*
 * Answers lookups in two fixed tables: countries, searched by part of their Russian name or
 * fetched by code, and the departments that stand behind a code. The two treat a miss differently:
 * an unknown country code is refused with 404, while an unknown department code succeeds with an
 * empty list.
 */
import { call } from '../core/call';
import { record, textLike } from '../core/shapes';
import { done, refused } from './answers';
import { signedIn } from './doors';

const COUNTRIES = [
  ['RUS', 'Российская Федерация', 'Russian Federation'],
  ['ARM', 'Армения', 'Armenia'],
  ['AZE', 'Азербайджан', 'Azerbaijan'],
  ['BLR', 'Беларусь', 'Belarus'],
  ['CHN', 'Китай', 'China'],
  ['GEO', 'Грузия', 'Georgia'],
  ['IND', 'Индия', 'India'],
  ['KAZ', 'Казахстан', 'Kazakhstan'],
  ['KGZ', 'Киргизия', 'Kyrgyzstan'],
  ['MDA', 'Молдова', 'Moldova'],
  ['SRB', 'Сербия', 'Serbia'],
  ['TJK', 'Таджикистан', 'Tajikistan'],
  ['TKM', 'Туркмения', 'Turkmenistan'],
  ['TUR', 'Турция', 'Turkey'],
  ['UZB', 'Узбекистан', 'Uzbekistan'],
  ['VNM', 'Вьетнам', 'Viet Nam'],
].map(([code, russianCountryName = '', englishCountryName]) => ({
  code,
  russianCountryName,
  englishCountryName,
}));

/**
 * One code can stand for several titles, as 770-093 does, and the caller gets them all.
 */
export const DEPARTMENTS: Record<string, string[]> = {
  '770-001': ['ГУ МВД РОССИИ ПО Г. МОСКВЕ'],
  '770-093': ['ОТДЕЛОМ УФМС РОССИИ ПО ГОР. МОСКВЕ ПО РАЙОНУ ТВЕРСКОЙ', 'ОВД «ТВЕРСКОЙ» Г. МОСКВЫ'],
  '160-003': ['МВД ПО РЕСПУБЛИКЕ ТАТАРСТАН'],
  '630-010': ['ГУ МВД РОССИИ ПО САМАРСКОЙ ОБЛАСТИ'],
};

export const handbooks = [
  call(
    'GET /address/secured/address/country',
    signedIn,
    { query: record({ characters: textLike(/./, 'some letters') }) },
    ({ query }) => {
      // Both sides are lower-cased, so "АР" finds Армения and Беларусь. English names are not
      // searched.
      const wanted = query.characters.toLowerCase();
      return COUNTRIES.filter(({ russianCountryName }) =>
        russianCountryName.toLowerCase().includes(wanted),
      );
    },
  ),
  call('GET /address/secured/address/country/:code', signedIn, {}, ({ path }) => {
    // The code has to match exactly, capitals included: "rus" is not found.
    const country = COUNTRIES.find(({ code }) => code === path.code);
    if (!country) throw refused({ resultInfo: 'Страна не найдена' }, 404);
    return country;
  }),
  call('GET /address/secured/address/codeufms/:code', signedIn, {}, ({ path }) =>
    done((DEPARTMENTS[path.code] ?? []).map((title) => ({ title }))),
  ),
];
