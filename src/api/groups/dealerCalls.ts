import { CONFIG_TYPES, dealerPortalDevConfig } from '@/app/config/environment';
import { dealerPortalProdConfig, getConfig } from '@/app/store/activeConfig';
import { fetchNoAuth, fetchWithAuth } from '../request';
import { appendTokenToRequestHeaders, type Headers } from '../requestParts';
import { callsThrough } from './calls';

/** The host of an address; a header has no place for the scheme before it or a path behind it. */
const removeProtocolFromUrl = (address: string) => new URL(address).host;

/**
 * The headers that the gateway wants. Behind the TLS proxy it goes by the name of the development
 * portal, and elsewhere by that of the production one.
 */
export const getDealerApiHeaders = (): Headers => ({
  Host:
    getConfig(true).configType === CONFIG_TYPES.PROD
      ? removeProtocolFromUrl(dealerPortalDevConfig.host)
      : dealerPortalProdConfig().cryptoProHost,
  SystemName: 'Dolvenik',
});

export const getDealerApiHeadersWithToken = () =>
  appendTokenToRequestHeaders(getDealerApiHeaders());

/** Calls to the dealer-portal gateway: all are waited for, and most are quiet. */
export const dealerQuiet = callsThrough(fetchWithAuth, {
  isQuiet: true,
  isPatient: true,
  dealerHeaders: getDealerApiHeaders,
});

/** As `dealerQuiet`, for somebody who is not signed in. */
export const dealerOpenQuiet = callsThrough(fetchNoAuth, {
  isQuiet: true,
  isPatient: true,
  dealerHeaders: getDealerApiHeaders,
});

export const dealerShown = callsThrough(fetchWithAuth, {
  isPatient: true,
  dealerHeaders: getDealerApiHeaders,
});

/** Before the dealer is signed in, or when the token has expired. */
export const dealerOpen = callsThrough(fetchNoAuth, {
  isPatient: true,
  dealerHeaders: getDealerApiHeaders,
});
