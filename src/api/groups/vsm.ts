/*
 * Builds the requests for ordering a partner's broadband at an address. The directory lookups
 * narrow the address by the ids passed to them and a search text, and the finished address then
 * serves to ask for tariffs and accounts. Tariffs and orders go out through securedLong and are
 * read with done first, so that failIfRefused can look at the whole answer.
 */
import { list } from '@/platform/shapes';
import { account, tariff } from '@/screens/partner-broadband/model/answers';
import {
  cityItem,
  houseItem,
  regionItem,
  streetItem,
} from '@/screens/partner-broadband/model/directories';
import type { VsmAddress, VsmOrderRequest } from '@/screens/partner-broadband/model/order';
import { done, envelope, failIfRefused } from '../requestParts';
import { path, secured, securedLong } from './calls';

type Id = string | number;

/** The fixed-line partner's broadband. */
export const vsm = {
  getRegionsList: (search: string) =>
    secured.get(envelope(list(regionItem)), path`/vsm/secured/vsm/regions?searchString=${search}`),
  getCitiesList: (kladrId: string, search: string) =>
    secured.get(
      envelope(list(cityItem)),
      path`/vsm/secured/vsm/cities/${kladrId}?searchString=${search}`,
    ),
  getStreetsList: (kladrId: string, cityId: Id, search: string) =>
    secured.get(
      envelope(list(streetItem)),
      path`/vsm/secured/vsm/streets/${kladrId}/${cityId}?searchString=${search}`,
    ),
  getHousesList: (kladrId: string, streetId: Id, search: string) =>
    secured.get(
      envelope(list(houseItem)),
      path`/vsm/secured/vsm/houses/${kladrId}/${streetId}?searchString=${search}`,
    ),
  // The body of a refusal is no list, and must reach the caller whole.
  getTariffs: (address: VsmAddress) =>
    securedLong
      .post(done, '/vsm/secured/vsm/tariffs', address)
      .then(failIfRefused)
      .then(envelope(list(tariff))),
  // The five address fields are picked by name, so anything else that the object carries at run
  // time stays out of the body, whereas getTariffs sends its address as it is.
  getAccounts: ({ kladrId, cityId, streetId, houseId, flat }: VsmAddress) =>
    secured.post(envelope(list(account)), '/vsm/secured/vsm/client/accounts', {
      kladrId,
      cityId,
      streetId,
      houseId,
      flat,
    }),
  // No shape is applied after failIfRefused, unlike in getTariffs, so the caller gets whatever
  // that function passes on.
  makeOrder: (order: VsmOrderRequest) =>
    securedLong.post(done, '/vsm/secured/vsm/order', order).then(failIfRefused),
};
