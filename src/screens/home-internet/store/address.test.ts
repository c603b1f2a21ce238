/*
 * Plays the order store against requests that the test answers by hand, and follows an
 * installation address from search through choice to the availability check. Choices go in through
 * changeMainFormState, as form values that carry their suggestion, and the tests read back the
 * address that the store derives from them. Answers are released late, out of order or not at all,
 * to show which of them may still write to the state.
 */
import { enveloped, playOrderStore } from '@/testing/orderStore';
import { type AddressChange, cleanAddress, getAddressByType } from '../model/address';
import { getCheckAddressParams } from '../model/addressCheck';
import { parseAddressToSuggestions } from './rules/suggestions';

/**
 * Key and Value hold the same text, so two places of one name can be told apart only by their
 * SearchAccuracy, which supplies the address fields.
 */
const level = (Value: string, SearchAccuracy: Record<string, string>) => ({
  suggestion: { Key: Value, Value, SearchAccuracy },
});
const inRegion = { RegionName: 'Московская', RegionCode: 'RU-MOS' };
const Region = level('Московская', inRegion);
const village = (LocalityId: string) => level('Ивановка', { ...inRegion, LocalityId });
/**
 * NoProperty is there to show that a name the address does not know is left out of it.
 */
const House = level('5 к 2', {
  ...inRegion,
  LocalityId: 'second',
  StreetType: 'ул',
  HouseName: '5',
  BuildingType: 'к',
  BuildingName: '2',
  NoProperty: 'x',
});

/**
 * Applies the changes in the order given, before the test's own steps. The check reads its
 * parameters from the state at the moment it is called, so later changes do not reach a request
 * already sent.
 */
function playAddress(...changes: AddressChange[]) {
  const played = playOrderStore();
  const { store } = played;
  const change = (installationAddress: AddressChange) =>
    store.changeMainFormState({ installationAddress });
  changes.forEach(change);
  return {
    ...played,
    change,
    address: () => getAddressByType(store.getState().orderState, 'installationAddress'),
    check: () => store.checkAddress(getCheckAddressParams(store.getState().orderState)),
    search: (query: string) =>
      store.getAddressSuggestion({ searchParams: { query }, addressType: 'installationAddress' }),
  };
}

const found = (SearchType: string, ...levels: ReturnType<typeof level>[]) =>
  enveloped({ SearchType, DaData: levels.map(({ suggestion }) => suggestion) });

// Both villages read «Ивановка», so the choice must be kept by what was tapped and not looked up
// again by its text. Entrance, typed before any level was chosen, survives the later choices.
test('the tapped one of two namesakes is the address, whatever is searched afterwards', async () => {
  const { change, address, search, answer } = playAddress({ Entrance: '3' }, { Region });
  search('Ив');
  await answer('getSuggestionAddress', found('City', village('first'), village('second')));
  change({ City: village('second') });
  change({ House });
  expect(address()).toMatchObject({ LocalityId: 'second', HouseName: '5', Entrance: '3' });
  expect(address()).not.toHaveProperty('NoProperty');

  // This search replaces the listed suggestions with another region. Clearing the house must still
  // fall back to the village chosen earlier, not to anything in the new list.
  search('Тв');
  await answer('getSuggestionAddress', found('Region', level('Тверская', {})));
  change({ House: null });
  expect(address()).toMatchObject({ LocalityId: 'second', HouseName: null, BuildingName: null });
  // Clearing the city goes one level further up: the locality is emptied and the region stays.
  change({ City: undefined });
  expect(address()).toMatchObject({ RegionCode: 'RU-MOS', LocalityId: null });

  change(cleanAddress);
  expect(Object.values(address() ?? {}).filter((value) => value !== null)).toEqual([[10]]);
});

test('an address that is given whole can be taken back level by level', () => {
  const { store, change, address } = playAddress();
  const whole = { ...inRegion, LocalityName: 'Ивановка', LocalityType: 'д', HouseName: '5' };
  // The type and the name are joined into one text, and a level that the address lacks becomes
  // null.
  const data = parseAddressToSuggestions(whole);
  expect(data).toMatchObject({ City: [{ Value: 'д Ивановка' }], Street: null });
  store.changeAddressState({ ...whole, AddressTypeId: [10], OrponId: '1' });
  store.changeSuggestionsState({ addressType: 'installationAddress', data });
  // The locality comes from the rebuilt levels. OrponId is emptied too, since it belonged to the
  // address with the house.
  change({ House: null });
  expect(address()).toMatchObject({ LocalityName: 'Ивановка', HouseName: null, OrponId: null });
});

test('only the newest search is listed, and it drops the levels beneath', async () => {
  const { store, search, answer, showBanner } = playAddress();
  search('Ив');
  await answer('getSuggestionAddress', found('City', village('first')));
  // Three searches are now open. The negative positions below count back from the newest: -3 is
  // «М», -2 is «Мо», and without a position the answer goes to «Мос».
  for (const query of ['М', 'Мо', 'Мос']) search(query);
  await answer('getSuggestionAddress', undefined, -3);
  expect(store.getState().addressSuggestion.isLoading).toBe(true);
  await answer('getSuggestionAddress', found('Region', Region));
  await answer('getSuggestionAddress', found('Region', level('Мордовия', {})), -2);
  expect(store.getState().addressSuggestion).toMatchObject({ isLoading: false });
  // The late «Мордовия» is ignored, and the City list from the first search is gone because a
  // Region list has replaced it.
  expect(store.getState().addressSuggestion.installationAddress).toEqual({
    Region: [Region.suggestion],
  });
  expect(showBanner).not.toHaveBeenCalled();
});

const offer = { StatusId: '1', OrponId: 'o1', IsBrisel: false, VsmOrderId: 9, MaxSpeed: 500 };

// The chosen house supplies the text, the block and the region code of the request, and FlatName
// becomes Flat. From the answer, MaxSpeed 500 is stored as AvailableSpeedValue, and the region and
// IsBrisel go into the request for the key.
test('a check with a remark fills the order and fetches the partner key', async () => {
  const { store, check, answer, sentTo, address, change } = playAddress({ House, FlatName: '4' });
  check();
  await answer('checkAddress', enveloped(offer, 3));
  await answer('getVsmKey', enveloped('key'));
  expect(sentTo('checkAddress')).toMatchObject([
    { House: '5 к 2', Block: '2', Street: null, Flat: '4', OrderRegionCode: 'RU-MOS' },
  ]);
  expect(sentTo('getVsmKey')).toEqual([{ RegionCode: 'RU-MOS', IsBrisel: false }]);
  expect(store.getState()).toMatchObject({
    vsmKey: 'key',
    orderState: { VsmOrderId: 9, AvailableSpeedValue: 500 },
  });
  expect(address()?.OrponId).toBe('o1');

  // A form change outside the address keeps the outcome; another flat discards it.
  store.changeMainFormState({ UserName: 'seller' });
  expect(store.getState().checkAddressState.data).not.toBeNull();
  change({ FlatName: '5' });
  expect(store.getState().checkAddressState.data).toBeNull();
});

// An answer without a value stands for a request that failed. For the same region the key held
// before remains usable; after the move from RU-MOS to RU-SPE it must go, even though no new key
// arrives.
test('the partner key of another region is not kept when the new one fails to come', async () => {
  const { store, check, answer, change } = playAddress({ House });
  check();
  await answer('checkAddress', enveloped(offer));
  await answer('getVsmKey', enveloped('key'));
  check();
  await answer('checkAddress', enveloped(offer));
  await answer('getVsmKey');
  expect(store.getState().vsmKey).toBe('key');

  change({ House: level('1', { RegionCode: 'RU-SPE' }) });
  check();
  await answer('checkAddress', enveloped(offer));
  await answer('getVsmKey');
  expect(store.getState().vsmKey).toBeNull();
});

// The change ends the loading state itself, so the late answer neither fills in OrponId nor sets
// off the request for the key.
test('a change of the address voids the check that runs', async () => {
  const { store, check, answer, sentTo, address, change } = playAddress({ House });
  check();
  change({ Floor: '2' });
  await answer('checkAddress', enveloped(offer));
  expect(store.getState().checkAddressState).toMatchObject({ isLoading: false, data: null });
  expect(address()?.OrponId).toBeNull();
  expect(sentTo('getVsmKey')).toEqual([]);
});

// The last two columns are the message kept in the state and the number of banners. A refusal with
// a text keeps it beside the form and raises no banner; a null body or no answer leaves no text
// and raises one. In no case is the key requested.
test.each([
  ['an error', enveloped(offer, 2, 'Нет'), 'Нет', 0],
  ['an unknown kind', enveloped(offer, 6, 'Закрыто'), 'Закрыто', 0],
  ['a body that is no envelope', { status: 404, data: false }, null, 0],
  ['null', { status: 200, data: null }, null, 1],
  ['no answer', undefined, null, 1],
])('%s fails the check', async (_, given, message, banners) => {
  const { store, check, answer, sentTo, showBanner } = playAddress({ House });
  check();
  await answer('checkAddress', given);
  const failed = { isLoading: false, isError: true, data: null, message };
  expect(store.getState().checkAddressState).toEqual(failed);
  expect(showBanner).toHaveBeenCalledTimes(banners);
  expect(sentTo('getVsmKey')).toEqual([]);
});
