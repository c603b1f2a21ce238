import type { Service } from '../core/service';
import { failure } from './access';
import { addressCalls } from './addresses';
import { clientCalls } from './clients';
import { equipmentCalls } from './equipment';
import { orderCalls } from './orders';
import { visitCalls } from './visits';

/** The sales system of home internet. It shares its addresses with the seller back end. */
export const homeInternet: Service = {
  addresses: ['/seller/:environment{prod|stage}/service'],
  refusal: (_status, reason) => failure(reason),
  calls: [...addressCalls, ...clientCalls, ...equipmentCalls, ...visitCalls, ...orderCalls],
};
