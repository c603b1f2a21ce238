import { withLoader } from '@/app/store/underLoader';
import { isUnjudged } from '@/platform/network/unjudged';
import { apiCatalogue } from '../apiCatalogue';
import { withItsStatus } from '../request';
import { done, failIfRefused } from '../requestParts';

/** What the back end says of a session that it has ended; nothing when it is merely in trouble, or silent. */
function refusalIn(failure: unknown) {
  const { status = 0, data } = withItsStatus(failure);
  if (isUnjudged(status)) return undefined;
  const isItsWord = Boolean(done(data).resultInfo) || (status > 0 && status < 500);
  // A page of some gateway is nobody's word, but for a 401, which only the server itself says.
  return isItsWord && (data !== false || status === 401) ? data : undefined;
}

/**
 * Fails when the seller's session has ended, with what the server says of that; and with nothing when
 * nobody could tell. A session that has merely expired is renewed.
 */
export const checkToken = () =>
  withLoader(async () => {
    const answered = await apiCatalogue.auth.checkToken().catch((failure) => {
      throw refusalIn(failure);
    });
    failIfRefused(answered);
  });
