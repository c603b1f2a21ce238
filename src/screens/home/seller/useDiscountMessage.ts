import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf } from '@/api/requestParts';
import { checkPermission, SellerPermissions, type TokenData } from '@/api/tokenClaims';
import { useLoaded } from '@/api/useLoaded';
import { useAppSelector } from '@/app/store/store';

/** What the operator's own employees are told of the discount in their outlet; none while it is asked. */
export function useDiscountMessage({ permissions }: TokenData) {
  const isEmployee = checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE);
  const outletChecked = useAppSelector(({ user }) => user.outletChecked);
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const { value, hasFailed, failure } = useLoaded(
    isEmployee && outletChecked && outletCode ? outletCode : undefined,
    apiCatalogue.user.checkDiscountAvailable,
  );

  if (!isEmployee || (outletChecked && !outletCode)) return '';
  // A refusal may bring its own words.
  if (hasFailed) return answerOf(failure).message ?? '';
  return value && (value.discountAvailableMessage ?? '');
}
