import { trackEvent } from '@/app/analytics/analytics';

/** An event of the choice of the porting time. */
export const trackTime = (event: string) => trackEvent('Sell_SIM', 'Client_mnp_datetime', event);
