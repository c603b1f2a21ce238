/**
 * Lists the user roles as string constants, derives their union type and tells the two seller
 * roles from the rest.
 */
export const UserRole = {
  COURIER: 'Courier',
  DEALER: 'Dealer',
  SELLER: 'Seller',
  SELLER_WITH_ESHOP: 'SellerWithEshop',
} as const;

export type UserRole = (typeof UserRole)[keyof typeof UserRole];

/** Sellers are addressed informally, everybody else formally. */
export const isSellerRole = (role: UserRole | undefined) =>
  role === UserRole.SELLER || role === UserRole.SELLER_WITH_ESHOP;
