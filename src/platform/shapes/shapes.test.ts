/*
 * Each row gives a shape something from outside and states what must be read from it; one body
 * runs them all. Together they fix that a misfit gives undefined, or leaves its list or record,
 * without an error.
 */
import {
  answer,
  dictionary,
  either,
  flag,
  json,
  list,
  needed,
  nullable,
  number,
  orElse,
  record,
  type Shape,
  text,
  textOrNumber,
} from './index';

/**
 * Only `value` decides whether a record is kept: { days: 1 } is dropped, while { value: 5 } reads
 * as { value: '5' }.
 */
const code = record({ value: needed(text), days: number });

test.each<[string, Shape<unknown>, unknown, unknown]>([
  ['a number where a text belongs', text, 79580000001, '79580000001'],
  ['a record where a text belongs', text, { ru: 'Анна' }, undefined],
  ['a text where a number belongs', number, '-12.50', -12.5],
  ['an empty text is no zero', number, '', undefined],
  ['nor is a text with a unit a number', number, '12 ₽', undefined],
  ['a word is no flag', flag, 'true', undefined],
  ['an id keeps its kind', list(textOrNumber), ['07', 7, null], ['07', 7]],
  ['what is false or empty is there', list(either(flag, text)), [false, ''], [false, '']],
  [
    'an unusable entry leaves its list',
    list(code),
    [{ days: 1 }, null, { value: 5 }],
    [{ value: '5' }],
  ],
  [
    'a misfit is missing, an unknown field stays',
    code,
    { value: 'A', days: {}, more: null },
    { value: 'A', more: null },
  ],
  [
    'null and absent stay apart',
    list(record({ id: nullable(number) })),
    [{ id: null }, {}],
    [{ id: null }, {}],
  ],
  ['a list is no record', dictionary(text), ['a'], undefined],
  [
    'an answer is there whatever came',
    answer({ rows: orElse(list(text), []) }),
    null,
    { rows: [] },
  ],
  ['broken JSON', json(code), '{"value":', undefined],
])('%s', (_, shape, outside, read) => {
  // Strict, so a field holding undefined differs from an absent one: the misfit `days` has to be
  // deleted from the record.
  expect(shape(outside)).toStrictEqual(read);
});
