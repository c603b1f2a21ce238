import type { Service } from '../core/service';

/** Work shifts. None of their calls is built yet, so each is answered as unknown. */
export const workforce: Service = {
  addresses: ['/workforce/:environment{prod|stage|dev}'],
  refusal: (status, reason) => ({ status, message: reason }),
  calls: [],
};
