/*
 * Lets a signed-in caller through when MB_KPI stands in either of the dealer's two page lists;
 * otherwise it answers 403.
 */
import type { World } from '../../core/world';
import { refusal, signedIn } from '../doors';

/** Somebody who is allowed the dashboard's page. */
export function withKpiPage(headers: Headers, world: World) {
  const caller = signedIn(headers, world);
  const { main, visibility } = caller.dealer.pages;
  if (![...main, ...visibility].includes('MB_KPI')) throw refusal(403, 'Раздел недоступен');
  return caller;
}
