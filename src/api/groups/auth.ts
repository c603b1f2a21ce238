import { device } from '@/platform/device';
import { answer, flag, record, text, textOrNumber } from '@/platform/shapes';
import { fetchWithAuthStatus } from '../request';
import { done, envelope } from '../requestParts';
import { open, openQuiet, path, secured, securedQuiet } from './calls';

/** What the back end says of an outlet, and of the seller in it. */
const outletInfo = {
  canRegisterUser: flag,
  canMnp: flag,
  canSale: flag,
  canVsm: flag,
  canWfm: flag,
  salesChanelId: textOrNumber,
  outletAddress: text,
  /** Why the outlet cannot be used. */
  message: text,
};

const signedIn = answer({
  success: flag,
  data: record({ token: text, result: text, resultDescription: text }),
});

interface SellerApplication {
  firstName: string;
  surname: string;
  patronymicName: string;
  outletCode: string;
  phoneNumber: string;
  phoneNumberBonus: string | null;
  email: string | null;
  userPhotoUuid: string | null;
  /** The drawn signature, as a picture. */
  userSignature: string;
}

/** Everything before and around a seller's sign-in. */
export const auth = {
  /** The number itself is the body; how the call fails tells the way to sign in. */
  phoneCheck: (phoneNumber: number, showErrors = true) =>
    (showErrors ? open : openQuiet).post(done, '/auth/public/auth/enter', phoneNumber),
  /** The back end takes the number as a number or as a text, depending on the purpose. */
  sendCode: (...[msisdn, messageType]: [number, 'ENTER'] | [string, 'RECOVERY']) =>
    open.post(done, '/sms/public/sms/send/code', { msisdn, messageType }),
  SMSCodeCheck: (msisdn: string, code: string) =>
    open.get(
      envelope(record({ smsUuid: text })),
      path`/sms/public/sms/check/code?msisdn=${msisdn}&code=${code}`,
    ),

  getOutletCodeInfo: (code: string) =>
    secured.get(answer(outletInfo), path`/kordealer/secured/subunit/check/info/outletCode/${code}`),
  getOutletCodeInfoPublic: (phoneNumber: string, code: string) =>
    openQuiet.get(
      record(outletInfo),
      path`/kordealer/public/subunit/check/info/outletCode/${phoneNumber}/${code}`,
    ),
  registerUser: (seller: SellerApplication) =>
    open.post(done, '/auth/public/auth/register', seller),
  becomeSeller: (fullName: string, email: string, comment: string) =>
    openQuiet.post(done, '/auth/public/auth/proposals', { fullName, email, comment }),

  setInitialPassword: (phoneNumber: string, password: string) =>
    open.post(done, '/auth/public/auth/password', { password, phoneNumber }),
  recoveryPassword: (phoneNumber: string, password: string, smsUuid: string) =>
    open.post(done, '/auth/public/auth/recovery', { phoneNumber, password, smsUuid }),
  loginWithPassword: async (phoneNumber: string, password: string) =>
    open.post(signedIn, '/auth/public/auth/login', {
      password,
      phoneNumber,
      deviceId: await device.id(),
    }),
  logout: () => secured.get(done, '/auth/secured/auth/logout'),
  /** The status of a failure tells a refusal from the server's own trouble. */
  checkToken: ({ isQuiet = false } = {}) =>
    fetchWithAuthStatus(
      '/auth/secured/user/session/check',
      'GET',
      undefined,
      true,
      undefined,
      !isQuiet,
    ).then(({ data }) => done(data)),

  checkSoftUpdateAvailability: () =>
    securedQuiet.get(
      envelope(record({ updateNeed: flag })),
      '/auth/public/auth/check/version/soft',
    ),
  sendPushToken: (newPushToken: string) =>
    securedQuiet.put(done, '/auth/secured/user/pushToken', { newPushToken }),
  deleteAccount: () => secured.delete(done, '/auth/secured/user'),
};
