/*
 * Checks how a directory suggestion or a typed form turns into the address of the sale record,
 * above all on which line the district, settlement and street end up.
 */
import { dadataSuggestion } from '../model/addressSuggestion';
import { addressOfSuggestion, addressOfTyped, typedAddressOf } from './clientAddress';

/**
 * The trip through JSON drops undefined properties, so the tests see only the keys that a JSON
 * body would carry.
 */
function sent(parts: object) {
  const data = { region_with_type: 'Обл', area_with_type: 'Район', house: '1', ...parts };
  const suggestion = dadataSuggestion({ value: 'адрес', data });
  if (!suggestion) throw new Error('That is no suggestion');
  return JSON.parse(JSON.stringify(addressOfSuggestion(suggestion).clientAddress));
}

// The rows cover a city present or missing, each with and without a street. In the last one the
// settlement becomes the street, which leaves the district alone to fill the city.
test.each([
  ['Город', 'Село', 'Улица', { region: 'Обл Район', city: 'Город Село', street: 'Улица' }],
  ['Город', 'Село', null, { region: 'Обл Район', city: 'Город', street: 'Село' }],
  [null, 'Село', 'Улица', { region: 'Обл', city: 'Село Район', street: 'Улица' }],
  [null, 'Село', null, { region: 'Обл', city: 'Район', street: 'Село' }],
])('%s, %s, %s in the three lines of the contract', (city, settlement, street, lines) => {
  expect(
    sent({ city_with_type: city, settlement_with_type: settlement, street_with_type: street }),
  ).toMatchObject(lines);
});

test('the nulls of the service are left out', () => {
  expect(Object.keys(sent({ postal_code: null, block: null, flat: null })).sort()).toEqual([
    'addressForMappingByVSM',
    'city',
    'house',
    'region',
    'street',
  ]);
});

// The block is split at " стр ", so "2" alone yields no building.
test('"Корпус" is the frame and "Строение" the building, wherever they come from', () => {
  expect(sent({ block: '2 стр 3' })).toMatchObject({ frame: '2', building: '3' });
  expect(sent({ block: '2' })).not.toHaveProperty('building');
  expect(addressOfTyped(typedAddressOf({ building: '2', area: 'Обл ' }))).toMatchObject({
    frame: '2',
    building: '',
    addressForMappingByVSM: { regionName: 'Обл', kladrId: null },
  });
});
