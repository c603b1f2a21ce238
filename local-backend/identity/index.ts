import type { Service } from '../core/service';
import { authorisation } from './authorisation';
import { tokens } from './tokens';

/** The OpenID Connect server of the single sign-on. */
export const identityServer: Service = {
  addresses: ['/identity/:environment{prod|stage|dev}'],
  refusal: (_status, reason) => ({ error: 'invalid_request', error_description: reason }),
  calls: [...authorisation, ...tokens],
};
