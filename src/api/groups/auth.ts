import { device } from '@/platform/device';
import type { SellerApiAnswer } from '../requestParts';
import { open, openQuiet, path, secured, securedQuiet } from './calls';

/** What the back end says of an outlet, and of the seller in it. */
interface OutletInfo {
  canRegisterUser?: boolean;
  canMnp?: boolean;
  canSale?: boolean;
  canVsm?: boolean;
  canWfm?: boolean;
  salesChanelId?: string | number;
  outletAddress?: string;
  /** Why the outlet cannot be used. */
  message?: string;
}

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
    (showErrors ? open : openQuiet).post('/auth/public/auth/enter', phoneNumber),
  /** The back end takes the number as a number or as a text, depending on the purpose. */
  sendCode: (...[msisdn, messageType]: [number, 'ENTER'] | [string, 'RECOVERY']) =>
    open.post('/sms/public/sms/send/code', { msisdn, messageType }),
  SMSCodeCheck: (msisdn: string, code: string) =>
    open.get<SellerApiAnswer<{ smsUuid?: string }>>(
      path`/sms/public/sms/check/code?msisdn=${msisdn}&code=${code}`,
    ),

  getOutletCodeInfo: (code: string) =>
    secured.get<OutletInfo>(path`/kordealer/secured/subunit/check/info/outletCode/${code}`),
  getOutletCodeInfoPublic: (phoneNumber: string, code: string) =>
    openQuiet.get<OutletInfo>(
      path`/kordealer/public/subunit/check/info/outletCode/${phoneNumber}/${code}`,
    ),
  registerUser: (seller: SellerApplication) => open.post('/auth/public/auth/register', seller),
  becomeSeller: (fullName: string, email: string, comment: string) =>
    openQuiet.post('/auth/public/auth/proposals', { fullName, email, comment }),

  setInitialPassword: (phoneNumber: string, password: string) =>
    open.post('/auth/public/auth/password', { password, phoneNumber }),
  recoveryPassword: (phoneNumber: string, password: string, smsUuid: string) =>
    open.post('/auth/public/auth/recovery', { phoneNumber, password, smsUuid }),
  loginWithPassword: async (phoneNumber: string, password: string) =>
    open.post<
      SellerApiAnswer & {
        success?: boolean;
        data?: { token?: string; result?: string; resultDescription?: string };
      }
    >('/auth/public/auth/login', { password, phoneNumber, deviceId: await device.id() }),
  logout: () => secured.get('/auth/secured/auth/logout'),
  checkToken: () => secured.get('/auth/secured/user/session/check'),

  checkSoftUpdateAvailability: () =>
    securedQuiet.get<SellerApiAnswer<{ updateNeed?: boolean }>>(
      '/auth/public/auth/check/version/soft',
    ),
  sendPushToken: (newPushToken: string) =>
    securedQuiet.put('/auth/secured/user/pushToken', { newPushToken }),
  deleteAccount: () => secured.delete('/auth/secured/user'),
};
