import { apiCatalogue } from '@/api/apiCatalogue';
import {
  checkDealerBonusAvailable,
  checkPermission,
  SellerPermissions,
  useTokenData,
} from '@/api/tokenClaims';
import { useLoaded } from '@/api/useLoaded';
import { useAppSelector } from '@/app/store/store';

/** An answer about a number; there is none until it comes, and none when the call fails. */
function useIsKumraNumber(phoneNumber?: string) {
  const { last } = useLoaded(
    phoneNumber || undefined,
    apiCatalogue.user.checkIsKumraNumber,
    'Whose number it is remains unknown',
  );
  return last?.resultBody && last.resultBody.numberKumra === true;
}

/** Where the seller's dealer bonus goes; nothing while that is unknown, or when there is none. */
export function useBonusTo() {
  const { permissions } = useTokenData();
  const phoneNumber = useAppSelector(({ user }) => user.userProfile.phoneNumber);
  const salesChannelId = useAppSelector(({ user }) => user.salesChannelId);
  const isOwnNumberKumra = useIsKumraNumber(phoneNumber);
  const isPaid = useLoaded(`bonus in ${salesChannelId}`, () =>
    checkDealerBonusAvailable(salesChannelId),
  ).last;

  const isEmployee = checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE);
  if (isEmployee || !isPaid || isOwnNumberKumra === undefined) return undefined;
  return isOwnNumberKumra ? 'own number' : 'another number';
}
