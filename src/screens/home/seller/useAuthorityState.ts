import { useEffect, useRef, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { whileWanted } from '@/api/latestOnly';
import { checkPermission, SellerPermissions, type TokenData } from '@/api/tokenClaims';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { type Authority, AuthorityState, setAuthorityState } from '@/app/store/userSlice';
import { appLifecycle } from '@/platform/appLifecycle';
import { log } from '@/platform/log';

/** Whether the employee may sell in the outlet; none when the token names nobody to ask about. */
async function authorityOf(
  { displayName = '', userName }: TokenData,
  officeId: string,
): Promise<Authority | undefined> {
  const [lastName, firstName, middleName] = displayName.split(' ');
  if (middleName === undefined) {
    log.warn('Authority check error');
    return undefined;
  }
  const answer = await apiCatalogue.user.checkIsAuthorised({
    msisdn: `7${userName}`,
    firstName,
    lastName,
    middleName,
    officeId,
  });
  if (answer.isKumraEmployeeSalesAvailable) return { state: AuthorityState.ACTIVE };
  return {
    state: AuthorityState.INACTIVE,
    errorTitle: answer.kumraEmployeeSalesErrorTitle,
    errorMessage: answer.kumraEmployeeSalesErrorMessage,
  };
}

/**
 * Keeps up to date whether an employee of the operator may sell: asks at first, for each other outlet,
 * and whenever the app comes back to the front.
 */
export function useAuthorityState(token: TokenData) {
  const dispatch = useAppDispatch();
  const outletChecked = useAppSelector(({ user }) => user.outletChecked);
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const [timesReturned, setTimesReturned] = useState(0);
  const isAsking = useRef(false);

  useEffect(
    () =>
      appLifecycle.onChange((phase) => {
        if (phase === 'active' && !isAsking.current) setTimesReturned((times) => times + 1);
      }),
    [],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each return to the app asks anew
  useEffect(() => {
    const isEmployee = checkPermission(token.permissions, SellerPermissions.KUMRA_EMPLOYEE);
    if (!isEmployee || !outletChecked) return;
    // An answer about the outlet before is of no use.
    return whileWanted((isWanted) => {
      isAsking.current = true;
      authorityOf(token, outletCode ?? '')
        .then((authority) => {
          if (isWanted() && authority) dispatch(setAuthorityState(authority));
        })
        .catch(() => log.warn('The authority to sell is not known'))
        .finally(() => {
          if (isWanted()) isAsking.current = false;
        });
    });
  }, [token, outletChecked, outletCode, timesReturned, dispatch]);
}
