/*
 * Tests the rules of the address form without a screen: what a choice empties, when an address is
 * complete, and how stored data, house names and quick changes of text are handled.
 */
import { act, renderHook } from '@testing-library/react-native';
import { savedVsmAddress } from '../model/directories';
import {
  type AddressChoice,
  type AddressFields,
  addressOf,
  emptyChoice,
  emptyFields,
  namesOf,
  startingFields,
  withChoice,
} from './addressFields';
import { sortHouses } from './houseOrder';
import { useDebouncedValue } from './useDebouncedValue';

/**
 * One-letter names let a test read the whole form as one string, here РГУД5. The ids are texts in
 * places and a number in others, as the directories may send them.
 */
const filled: AddressFields = {
  region: { kladrId: '02', regionName: 'Р' },
  city: { cityId: '2', cityName: 'Г' },
  street: { streetId: 3, streetName: 'У' },
  house: { houseId: '4', house: 'Д' },
  flat: '5',
  isNoFlat: false,
};

// City id 2 equals the stored '2', so nothing is emptied, whereas id 9 empties street, house and
// flat and leaves 'Рг'.
test.each<[AddressChoice, string]>([
  [{ region: { kladrId: '77', regionName: 'р' } }, 'р'],
  [{ region: filled.region }, 'РГУД5'],
  [{ city: { cityId: 2, cityName: 'Г' } }, 'РГУД5'],
  [{ city: { cityId: 9, cityName: 'г' } }, 'Рг'],
  [emptyChoice('street'), 'РГ'],
  [{ house: { houseId: 9, house: 'д' } }, 'РГУд'],
])('after the choice %j the form holds %s', (choice, left) => {
  const fields = withChoice(filled, choice);
  expect(Object.values(namesOf(fields)).join('') + fields.flat).toBe(left);
});

test('an address needs a flat, or word that there is none; another house takes that back', () => {
  expect(addressOf({ ...filled, flat: '' })).toBeUndefined();
  const withoutFlat = { ...filled, flat: '', isNoFlat: true };
  // The ids leave as numbers although the form held texts, and the switch is sent as flat '0'.
  expect(addressOf(withoutFlat)).toMatchObject({ kladrId: '02', cityId: 2, houseId: 4, flat: '0' });
  // Another house resets the switch to false and leaves the flat empty, so the address is
  // incomplete again.
  expect(addressOf(withChoice(withoutFlat, { house: { houseId: 9, house: 'д' } }))).toBeUndefined();
});

// Stored data may have lost its fields or its shape; neither may break the start of the form.
test.each([{ vsmRegion: {}, vsmCity: { cityName: null } }, { vsmRegion: 'Москва' }, null])(
  'a stored %j is an empty form',
  (stored) => expect(startingFields(savedVsmAddress(stored))).toEqual(emptyFields),
);

// Reversed first, so the input cannot already be in order. 9 precedes 10, 012 counts as 12, and a
// house without a number goes last.
test('houses stand by number, then by suffix', () => {
  const inOrder = ['д. 9', 'д. 9А', 'д. 9Б', '10', 'д. 12, стр. 2', 'д. 12 к. 1', 'д. 012А', 'б/н'];
  const houses = [...inOrder].reverse().map((house) => ({ house, houseId: 1 }));
  expect(sortHouses(houses).map(({ house }) => house)).toEqual(inOrder);
});

test('a change after a rest passes at once, and of quicker ones the last', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook((text: string) => useDebouncedValue(text), {
    initialProps: '',
  });
  // Wrapped in `act` so that the state set by a timer is rendered before the next expectation.
  const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));
  pass(250);
  rerender('м');
  expect(result.current).toBe('м');
  // Too soon after 'м', so 'мо' waits; 'мос' follows 100 ms later and restarts the wait. It passes
  // 249 + 1 = 250 ms after it was typed, and 'мо' is never seen.
  rerender('мо');
  pass(100);
  rerender('мос');
  pass(249);
  expect(result.current).toBe('м');
  pass(1);
  expect(result.current).toBe('мос');
  jest.useRealTimers();
});
