/*
 * Holds the requests about the seller's own account and the checks on numbers, logins, channels
 * and outlets. Most methods pair an answer shape with an address and pick a caller: secured or
 * open, each also in a quiet form. Two methods send nothing and only build picture addresses.
 * changeOutlet goes through fetchWithAuthStatus instead, because its caller has to see the status.
 */
import { getConfig } from '@/app/store/activeConfig';
import { userProfile } from '@/app/store/userSlice';
import { answer, asItCame, flag, orElse, record, text, textOrNumber } from '@/platform/shapes';
import { fetchWithAuthStatus } from '../request';
import { done, envelope } from '../requestParts';
import { open, openQuiet, path, secured, securedQuiet } from './calls';

interface ChangedProfile {
  /**
   * Must be present even when there is no value, which null then expresses; the fields marked
   * optional may be left out altogether.
   */
  email: string | null;
  surname?: string;
  firstName?: string;
  patronymicName?: string;
  /**
   * A number here, while the visitor and employee records below hold their phone numbers as text,
   * so a value cannot be passed between them without conversion.
   */
  phoneNumber: number;
  userPhotoUuid: string | null;
  outletCode?: string;
  outletAddress?: string;
  userId: number;
  phoneNumberBonus: string | null;
}

/** The seller as the support chat knows its visitor; the back end signs these fields. */
interface ChatVisitor {
  /**
   * These names go out unchanged as the body of getWebimHash, so renaming a field changes the
   * request.
   */
  id: string;
  display_name: string;
  phone: string;
  info: string;
  email?: string;
}

interface EmployeeInOutlet {
  msisdn: string;
  firstName?: string;
  lastName?: string;
  middleName?: string;
  officeId: string | number;
}

/** The signed-in seller: profile, active outlet, and what the seller may do there. */
export const user = {
  getUserInfo: () => secured.get(userProfile, '/auth/secured/user'),
  // Writes to the same address that getUserInfo reads, but with a record of its own type, not the
  // profile as it was read.
  changeUser: (profile: ChangedProfile) => secured.put(done, '/auth/secured/user', profile),

  // Reads the active outlet from the resource that changeOutlet posts to with an id added.
  getOutletCode: () =>
    securedQuiet.get(
      answer({ salesOfficeId: textOrNumber }),
      '/salesofficelimitationsservice/api/v1/ActiveSalesOffice',
    ),
  /** Status 409 means that the outlet may not be changed now; `message` tells why. */
  changeOutlet: (officeId: string | number) =>
    fetchWithAuthStatus(
      path`/salesofficelimitationsservice/api/v1/ActiveSalesOffice/${officeId}`,
      'POST',
      {},
      true,
      undefined,
      false,
    ),

  /** The address of a picture, which is loaded with the token's header. */
  getProfilePhoto: (id: string) =>
    getConfig().host + path`/kordealer/secured/fs/DOLVENIK_PHOTO_PROFILE/file/${id}/download`,
  // Like getProfilePhoto, it reads the host when called, so an address built earlier keeps the old
  // host if the configuration changes.
  getChangesImage: (id: string) =>
    getConfig().host + path`/kordealer/secured/fs/RELEASE_NOTE/file/${id}/download`,

  // Posts to the same address as logSaleEvent in the simcard group; the eventType is what
  // separates the two.
  sendEventToBackend: (event: {
    eventType: 'SCREENSHOT';
    geolocation: string;
    addInformationField: string;
  }) => securedQuiet.post(done, '/report/secured/log/event', event),

  // isQuiet changes only which caller sends the request; address, body and shape stay the same.
  // The options may be left out, which means not quiet.
  getWebimHash: (visitor: ChatVisitor, { isQuiet = false } = {}) =>
    (isQuiet ? securedQuiet : secured).post(
      envelope(record({ sortedFields: asItCame, hash: text })),
      '/auth/secured/user/webim/info',
      visitor,
    ),
  getWebimSettings: ({ isQuiet = false } = {}) =>
    (isQuiet ? securedQuiet : secured).get(
      envelope(record({ accountName: text, location: text })),
      '/auth/secured/user/webim/settings',
    ),

  // Yields a record with the flag inside, while the public variant below yields the flag itself,
  // so one cannot simply replace the other.
  checkIsKumraNumber: (number: string) =>
    secured.get(
      envelope(record({ numberKumra: flag })),
      path`/auth/secured/whois/number/kumra/${number}`,
    ),
  checkIsKumraNumberPublic: (number: string) =>
    open.get(envelope(flag), path`/whois/public/whois/number/kumra/${number}`),
  checkDealerBonusIsAvailable: (salesChannelId: string) =>
    open.get(
      envelope(flag),
      path`/auth/public/auth/dealer/bonus/sales/channel/id/${salesChannelId}`,
    ),
  // No envelope is expected: the flag is read directly, with false given as its fallback.
  checkIsOidcAuth: (login: string) =>
    openQuiet.get(orElse(flag, false), path`/oidctoggleservice/api/v1/users/${login}/isOidc`),

  /** Whether an employee of the operator may sell in an outlet, and if not, why. */
  checkIsAuthorised: ({
    msisdn,
    firstName = '',
    lastName = '',
    middleName = '',
    officeId,
  }: EmployeeInOutlet) =>
    securedQuiet.get(
      answer({
        isKumraEmployeeSalesAvailable: flag,
        kumraEmployeeSalesErrorTitle: text,
        kumraEmployeeSalesErrorMessage: text,
      }),
      path`/UserCreationChecksService/api/v1/checks/byMsisdn/${msisdn}/isKumraEmployeeSalesAvailable` +
        path`?FirstName=${firstName}&LastName=${lastName}&MiddleName=${middleName}&OfficeId=${officeId}`,
    ),
  // Reads only a text and no flag, so the caller has to draw the conclusion from the message.
  checkDiscountAvailable: (officeId: string | number) =>
    securedQuiet.get(
      answer({ discountAvailableMessage: text }),
      path`/UserCreationChecksService/api/v1/checks/byOfficeId/${officeId}/isDiscountAvailable`,
    ),
};
