import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { whileWanted } from '@/api/latestOnly';
import { answerOf } from '@/api/requestParts';
import { checkPermission, SellerPermissions, type TokenData } from '@/api/tokenClaims';
import { useAppSelector } from '@/app/store/store';

/** The words on an outlet's discount; a refusal may bring its own. */
const discountIn = (outletCode: string) =>
  apiCatalogue.user.checkDiscountAvailable(outletCode).then(
    (answer) => answer?.discountAvailableMessage,
    (failure) => answerOf(failure).message,
  );

/** What the operator's own employees are told of the discount in their outlet; none while it is asked. */
export function useDiscountMessage({ permissions }: TokenData) {
  const isEmployee = checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE);
  const outletChecked = useAppSelector(({ user }) => user.outletChecked);
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const [discount, setDiscount] = useState<{ outletCode: string; message: string }>();

  useEffect(() => {
    if (!isEmployee || !outletChecked || !outletCode) return;
    return whileWanted((isWanted) => {
      discountIn(outletCode).then((message) => {
        if (isWanted()) setDiscount({ outletCode, message: message ?? '' });
      });
    });
  }, [isEmployee, outletChecked, outletCode]);

  if (!isEmployee || (outletChecked && !outletCode)) return '';
  return discount?.outletCode === outletCode ? discount?.message : undefined;
}
