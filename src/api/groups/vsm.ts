import { done } from '../requestParts';
import { securedLong } from './calls';

/** The fixed-line partner's broadband. So far only its tariffs for an address are asked for. */
export const vsm = {
  getTariffs: (address: object) => securedLong.post(done, '/vsm/secured/vsm/tariffs', address),
};
