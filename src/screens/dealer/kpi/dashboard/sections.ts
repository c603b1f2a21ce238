import { splitNumberByDigitPlace } from '@/components/text/textFormatters';
import type { MonobrandKpiRow, MonobrandKpiSection } from '../../model/kpi';

/** A figure under its caption. */
export interface Card {
  caption: string;
  figure: string;
  color?: string;
}

export const figureOf = (value?: string | number) =>
  value === undefined ? '—' : splitNumberByDigitPlace(value);

/**
 * The least width for a figure in letters of this width. In two lines a grouped one would read as two
 * figures, while words may break.
 */
export const roomFor = (figure: string, letter: number) =>
  /\d \d/.test(figure) ? figure.length * letter : 0;

export const nameOf = (row?: MonobrandKpiRow) => String(row?.name ?? '');

export const colorOf = ({ color }: MonobrandKpiRow) =>
  typeof color === 'string' && color ? color : undefined;

const cardsOf = (section?: MonobrandKpiSection): Card[] =>
  section?.data.map((card) => ({
    caption: nameOf(card),
    figure: `${figureOf(card.value)}${card.measureUnits ?? ''}`,
  })) ?? [];

/** What the three tabs show; nothing at all when one of them would be empty. */
export function contentOf(sections: MonobrandKpiSection[]) {
  const titled = (wanted: string) => sections.find(({ title }) => title === wanted);
  const table = titled('Контроль розницы');
  const salesMix = cardsOf(titled('Sales Mix'));
  const conversion = cardsOf(titled('Конверсия'));
  const isDataExist = table && salesMix.length > 0 && conversion.length > 0;
  return isDataExist ? { table, salesMix, conversion } : undefined;
}

/** One row of the table as its popup shows it. */
export function rowDetails({ columns, data }: MonobrandKpiSection, rowIndex: number) {
  const row = data[rowIndex] ?? {};
  // A list, because titles that look like numbers would change places in a record.
  const cards = Object.entries(row).flatMap(([field, value]): Card[] => {
    const caption = columns.find((column) => column.field === field)?.title;
    if (caption === undefined || field === 'name' || field === 'color') return [];
    return caption === 'Прогноз выполнения'
      ? [{ caption, figure: `${value}%`, color: colorOf(row) }]
      : [{ caption, figure: figureOf(value) }];
  });
  return {
    name: nameOf(row),
    rowIndex,
    previosRowIndicatorName: nameOf(data[rowIndex - 1]),
    nextRowIndicatorName: nameOf(data[rowIndex + 1]),
    cards,
  };
}

export type RowDetails = ReturnType<typeof rowDetails>;
