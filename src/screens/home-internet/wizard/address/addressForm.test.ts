/*
 * Checks, against a real order store, that the address and suggestions prepared from a sale lead
 * to correct labels, search narrowing and order data.
 */
import { playOrderStore } from '@/testing/orderStore';
import { chosenAbove } from '../../store/rules/address';
import { initialState } from '../../store/state';
import {
  labelOf,
  narrowingOf,
  prepareInstallationAddress,
  prepareSuggestions,
} from './addressForm';

/**
 * A settlement outside any city: there is an area and a settlement but no city and no flat.
 */
const inVillage = {
  value: 'д Ивановка, ул Лесная, д 3',
  data: {
    region: 'Московская',
    area: 'Ступинский',
    settlement: 'Ивановка',
    settlement_with_type: 'д Ивановка',
    street: 'Лесная',
    street_type: 'ул',
    house: '3',
  },
};

test('a sale’s address is searched on from its own levels, and gets no flat that it lacks', () => {
  const { store } = playOrderStore();
  store.changeAddressState(prepareInstallationAddress(inVillage, initialState.checkAddressState));
  const data = prepareSuggestions(inVillage);
  store.changeSuggestionsState({ addressType: 'installationAddress', data });
  const levels = store.getState().chosenSuggestions.installationAddress;

  // The sale names no city, so prepareSuggestions gives that level an empty Value, and the store
  // must not count it as chosen.
  expect(levels.City).toBeUndefined();
  expect(labelOf('Street', levels.Street)).toBe('Лесная | д Ивановка');
  // The key RegionName has become Region, and parts that are null are gone. LocalityWithType is
  // left out although it has a value, because it serves labels and not the search.
  expect(narrowingOf(chosenAbove(levels, 'House'))).toEqual({
    Region: 'Московская',
    District: 'Ступинский',
    Locality: 'Ивановка',
    Street: 'Лесная',
    StreetType: 'ул',
  });
  expect(store.getState().orderState.Address).toMatchObject([
    { HouseName: '3', FlatName: null, Intercom: null },
  ]);
});
