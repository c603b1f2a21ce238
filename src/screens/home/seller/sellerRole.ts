import { checkPermission, SellerPermissions } from '@/api/tokenClaims';
import { UserRole } from '@/app/config/userRole';

/** The token tells whether a seller hands out web-shop orders too, or does nothing else. */
export function sellerRoleOf(permissions: string[]): UserRole {
  if (checkPermission(permissions, SellerPermissions.SELLER_MAIN_SCREEN)) {
    return UserRole.SELLER_WITH_ESHOP;
  }
  return checkPermission(permissions, SellerPermissions.COURIER_MAIN_SCREEN)
    ? UserRole.COURIER
    : UserRole.SELLER;
}
