import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { whileWanted } from '@/api/latestOnly';
import {
  checkDealerBonusAvailable,
  checkPermission,
  SellerPermissions,
  useTokenData,
} from '@/api/tokenClaims';
import { useAppSelector } from '@/app/store/store';
import { log } from '@/platform/log';

/** An answer about a number; there is none until it comes, and none when the call fails. */
function useIsKumraNumber(phoneNumber?: string) {
  const [isKumra, setKumra] = useState<boolean>();
  useEffect(() => {
    if (!phoneNumber) return;
    return whileWanted((isWanted) => {
      apiCatalogue.user.checkIsKumraNumber(phoneNumber).then(
        ({ resultBody }) => {
          if (isWanted() && resultBody) setKumra(resultBody.numberKumra === true);
        },
        () => log.warn('Whose number it is remains unknown'),
      );
    });
  }, [phoneNumber]);
  return isKumra;
}

function useIsBonusPaid(salesChannelId?: string | number) {
  const [isPaid, setPaid] = useState(false);
  useEffect(() => {
    return whileWanted((isWanted) => {
      checkDealerBonusAvailable(salesChannelId).then((answer) => {
        if (isWanted()) setPaid(answer);
      });
    });
  }, [salesChannelId]);
  return isPaid;
}

/** Where the seller's dealer bonus goes; nothing while that is unknown, or when there is none. */
export function useBonusTo() {
  const { permissions } = useTokenData();
  const phoneNumber = useAppSelector(({ user }) => user.userProfile.phoneNumber);
  const salesChannelId = useAppSelector(({ user }) => user.salesChannelId);
  const isOwnNumberKumra = useIsKumraNumber(phoneNumber);
  const isPaid = useIsBonusPaid(salesChannelId);

  const isEmployee = checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE);
  if (isEmployee || !isPaid || isOwnNumberKumra === undefined) return undefined;
  return isOwnNumberKumra ? 'own number' : 'another number';
}
