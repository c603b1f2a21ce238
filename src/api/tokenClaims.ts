import { jwtDecode } from 'jwt-decode';
import { useEffect, useState } from 'react';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { answer, either, list, number, type Read, text, textOrNumber } from '@/platform/shapes';
import { apiCatalogue } from './apiCatalogue';
import { whileWanted } from './latestOnly';
import { getText } from './protectedStore';
import { answerOf, SOMETHING_WENT_WRONG } from './requestParts';

/** What a seller's token may allow. */
export const SellerPermissions = {
  SELLER_MAIN_SCREEN: 'DV:SellerMainScreen',
  COURIER_MAIN_SCREEN: 'DV:CourierMainScreen',
  UNTEMPLATED_SIM_SELL: 'DV:UntemplatedSIMSell',
  UNTEMPLATED_ESIM_SELL: 'DV:UntemplatedESIMSell',
  ADDITIONAL_SERVICES_READ: 'DV:AdditionalServicesRead',
  INSTALLMENTS_READ: 'DV:InstallmentsRead',
  KMR_PAYMENT_CREATE: 'DV:KmrPaymentCreate',
  KUMRA_EMPLOYEE: 'DV:KumraEmployee',
  PROMOCODE_READ: 'DV:PromocodeRead',
  NEW_BC_ORDER_SCREEN: 'DV:NewBCOrderScreen',
  READ_BC_JOURNAL_SCREEN: 'DV:ReadBCJournalScreen',
  BC_ORDER_WITHOUT_VERIFICATION: 'DV:BCOrderWithoutVerification',
  VERIFICATIONS: 'DV:Verifications',
} as const;

export const tokenClaims = answer({
  /** When a dealer's session ends for good, in Unix seconds. */
  logoutTime: number,
  exp: number,
  userId: textOrNumber,
  deviceId: text,
  email: text,
  name: text,
  display_name: text,
  permissions: either(text, list(text)),
  role: either(text, list(text)),
});

export type Claims = Read<typeof tokenClaims>;

/** A token's claims; the permissions hold the roles too. */
export interface TokenData extends Omit<Claims, 'permissions'> {
  userName?: string;
  displayName?: string;
  permissions: string[];
}

/** The back end checks the signature; a token that cannot be read claims nothing. */
export function claimsOf(token: string): Claims {
  try {
    return tokenClaims(jwtDecode(token));
  } catch {
    log.warn('The token cannot be decoded');
    return {};
  }
}

/** A claim with one value may come without its list. */
const listOf = (claim: string | string[] = []) => [claim].flat();

function tokenDataOf(token: string): TokenData {
  const claims = claimsOf(token);
  return {
    ...claims,
    userName: claims.name,
    displayName: claims.display_name,
    permissions: [...listOf(claims.permissions), ...listOf(claims.role)],
  };
}

const NO_CLAIMS: TokenData = { permissions: [] };

export async function storedTokenData() {
  const token = await getText('token');
  return token ? tokenDataOf(token) : NO_CLAIMS;
}

/**
 * The claims of the stored token, read once when the screen is first shown; empty until then. Who has
 * read them ahead hands them in, and has them in the first frame.
 */
export function useTokenData(readAhead?: TokenData): TokenData {
  const [tokenData, setTokenData] = useState(NO_CLAIMS);
  useEffect(() => {
    if (readAhead) return;
    return whileWanted((isWanted) => {
      storedTokenData().then((stored) => {
        if (isWanted()) setTokenData(stored);
      });
    });
  }, [readAhead]);
  return readAhead ?? tokenData;
}

/** The permission claims of a token, without its roles. */
export const getTokenPermissions = (token: string) => listOf(claimsOf(token).permissions);

export const getTokenRoles = (token: string) => listOf(claimsOf(token).role);

/** Whether the permissions hold the wanted one, or one of several. */
export const checkPermission = (
  permissions: string[] | undefined,
  wanted: string | string[] | undefined,
) => listOf(wanted).some((permission) => permissions?.includes(permission));

/** The answer to a yes-or-no question; a failure is shown and counts as no. */
async function isTrue(question: Promise<{ resultBody?: boolean }>): Promise<boolean> {
  try {
    return (await question).resultBody ?? false;
  } catch (failure) {
    const { message } = answerOf(failure);
    store.dispatch(showErrorMessageAction(message || SOMETHING_WENT_WRONG));
    return false;
  }
}

/** Whether a phone number is one of the operator's. */
export const checkKumraNumber = async (number: string) =>
  number.length >= 10 && isTrue(apiCatalogue.user.checkIsKumraNumberPublic(number));

/** Whether a sales channel pays the dealer bonus. */
export const checkDealerBonusAvailable = async (salesChannelId?: string | number) =>
  Boolean(salesChannelId) &&
  isTrue(apiCatalogue.user.checkDealerBonusIsAvailable(String(salesChannelId)));
