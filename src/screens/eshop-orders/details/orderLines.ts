import { shownNumber, unbroken } from '@/components/text/textFormatters';
import type { EshopOrderItem } from '../model/eshopOrder';
import { tariffOf, withSubItemPrice } from '../model/handOut';

/** What an item is, and what it costs with all that goes with it. */
export const lineOf = (item: EshopOrderItem) => ({
  description: [
    tariffOf(item),
    unbroken(shownNumber(item.msisdn ?? '')),
    item.sim === 'ESIM' ? 'ESIM' : 'SIM',
  ]
    .filter(Boolean)
    .join(', '),
  amount: withSubItemPrice(item.price?.amount ?? 0, item),
});
