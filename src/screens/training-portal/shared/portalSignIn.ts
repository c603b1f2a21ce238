/*
 * Signs a seller in to the training portal through the backend and puts the account into the
 * store. Each answer passes `refusalOf` first: a refusal is shown as an error message and leaves
 * the account as it was, anything else is stored. The caller gets true only after the account has
 * been dispatched.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { setQivLogoutNeededAction, signInQivAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { md5 } from '@/platform/cipher/md5';

interface PortalSignIn {
  login: string;
  password: string;
  /** The 10 digits after "+7", or empty. */
  phoneNumber: string;
  source: 'QivStartScreen' | 'LoginQivScreen';
  /** Asked when the answer is there: for somebody who has gone elsewhere it changes nothing. */
  isStillWanted?: () => boolean;
}

type PortalAnswer = Awaited<ReturnType<typeof apiCatalogue.qiv.qivLoginThroughBackend>>;

/** Any character counts, spaces too. */
export const validateQivCredentials = (login: string, password: string) =>
  login !== '' && password !== '';

function refusalOf({ message, access_token, refresh_token }: PortalAnswer, source: string) {
  if (message === 'wrong username or password') return 'Неверный логин или пароль';
  if (message === 'learner access denied') {
    return source === 'QivStartScreen'
      ? 'Авторизация для стажеров невозможна'
      : 'Пока ты являешься стажером, регистрация в Dolvenik невозможна';
  }
  // Any other message is no refusal by itself: what counts is that both tokens came.
  return access_token && refresh_token ? undefined : SOMETHING_WENT_WRONG;
}

/** Signs in to the training portal and keeps the account; tells why when that fails. */
export async function qivThroughBackendLoginHandlerAction({
  login,
  password,
  phoneNumber,
  source,
  isStillWanted = () => true,
}: PortalSignIn): Promise<boolean> {
  const answer = await apiCatalogue.qiv.qivLoginThroughBackend(login, password, phoneNumber);
  // This stands before the refusal is looked at, so somebody who has left gets no error message
  // either. A request that rejects is not caught here and reaches the caller.
  if (!isStillWanted()) return false;
  const refusal = refusalOf(answer, source);
  if (refusal) {
    store.dispatch(showErrorMessageAction(refusal));
    return false;
  }
  // `refusalOf` has already made sure of both tokens, so their defaults only satisfy the types.
  // The other two may really be absent.
  const { access_token = '', refresh_token = '', token_type = '', sessionId = '' } = answer;
  store.dispatch(
    signInQivAction({
      login,
      access_token,
      refresh_token,
      token_type,
      md5Hash: md5(password).toUpperCase(),
      SessionID: sessionId,
    }),
  );
  store.dispatch(setQivLogoutNeededAction(false));
  return true;
}
