/*
 * Turns the areas of an article and the units found for them into a subtitle and rows. A kind gets
 * a row when it is named or has a unit, and the rows keep the order of the table, whatever the
 * order of the input.
 */
import type { DealerArticle } from '@/screens/news/model/dealerArticles';
import { type FoundSubunit, SubunitType } from '../model/dealerRecords';

const ROWS = [
  { kind: SubunitType.MACRO_REGION, title: 'Макрорегион', placeholder: 'Не указан' },
  { kind: SubunitType.REGION, title: 'Регион', placeholder: 'Не указан' },
  { kind: SubunitType.DEALER, title: 'Дилер', placeholder: 'Все дилеры' },
  { kind: SubunitType.OUTLET, title: 'Торговая точка', placeholder: 'Не указана' },
  { kind: SubunitType.CHANNEL, title: 'Канал продаж', placeholder: 'Не указан' },
];

/** To whom an article is addressed: by the kinds that it names, and the units that were found. */
export function visibilityScope(areas: DealerArticle['displayAreas'], units: FoundSubunit[]) {
  // Without areas this is undefined, which counts as not named.
  const isNamed = (kind: string) => areas?.some(({ subunitType }) => subunitType === kind);
  const rows = ROWS.flatMap(({ kind, ...row }) => {
    const own = units.filter(({ subunitDataType }) => subunitDataType === kind);
    if (own.length === 0 && !isNamed(kind)) return [];
    // Found dealers give a list with a text for each; other kinds give one joined text. That text
    // is empty when a kind is named but no unit was found.
    const values =
      kind === SubunitType.DEALER && own.length > 0
        ? own.map(({ name = '', code = '' }) => `${name} (${code})`).sort()
        : own.map(({ name = '' }) => name).join(', ');
    return [{ ...row, values }];
  });
  // The central function has no row of its own, so it must be checked before the lack of rows is
  // taken to mean everybody.
  if (isNamed(SubunitType.CENTRAL_FUNCTION)) return { subtitle: 'Центральная функция', rows };
  return { subtitle: rows.length === 0 ? 'Все пользователи и дилеры' : undefined, rows };
}
