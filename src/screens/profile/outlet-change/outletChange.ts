import { apiCatalogue } from '@/api/apiCatalogue';
import { getUserData } from '@/api/device/userData';
import { reloadPermissions } from '@/api/outlet';
import { rememberSession } from '@/api/rememberSession';
import { answerOf, type SellerApiAnswer } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { hideErrorMessageAction, hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { doubtOutlet, setOutletCode } from '@/app/store/userSlice';
import { clearSiteIdData } from '@/screens/sale/model/sellSimSlice';
import { getOutletSellData } from '@/screens/sale/shared/outletSellData';

const { auth, user } = apiCatalogue;

interface CheckedOutlet {
  address?: string;
  /** Why nobody can work there. */
  refusal?: string;
}

export async function checkOutlet(code: string): Promise<CheckedOutlet> {
  try {
    const answer = await auth.getOutletCodeInfo(code);
    return { address: answer?.outletAddress, refusal: answer?.message };
  } catch {
    return { refusal: 'Произошла ошибка при проверке торговой точки' };
  }
}

interface Activation {
  isDone: boolean;
  /** What the back end says of a refusal. */
  errorText?: string;
}

/** Whether the back end names this outlet as the seller's active one. */
const isActive = (officeId: string) =>
  user.getOutletCode().then(
    ({ salesOfficeId }) => String(salesOfficeId) === officeId,
    () => false,
  );

async function activateOutlet(officeId: string): Promise<Activation> {
  const { status, data } = await user
    .changeOutlet(officeId)
    .catch((failure?: { status?: number; data?: SellerApiAnswer }) => failure ?? {});
  if (status === 200) return { isDone: true };
  // The change may be done, and only its answer lost.
  if (status === undefined || status === 504) {
    if (await isActive(officeId)) {
      // The request layer has told of the lost answer.
      store.dispatch(hideErrorMessageAction());
      return { isDone: true };
    }
    store.dispatch(doubtOutlet());
  }
  const unsaid = status === 409 ? 'Изменение торговых точек ограничено' : undefined;
  return { isDone: false, errorText: answerOf(data).message || unsaid };
}

/** What the app knows of the outlet before is of no use; it loads anew, and nobody waits for it. */
function followOutlet(code: string) {
  store.dispatch(clearSiteIdData());
  store.dispatch(setOutletCode(code));
  reloadPermissions();
  getUserData();
  getOutletSellData(code, 'eSim');
}

/** Makes an outlet the one in which the seller works. Gives nothing when there was nothing to do. */
export async function changeOutlet(code: string): Promise<Activation | undefined> {
  // The back end numbers its outlets.
  const officeId = code.replace(/^0+/, '');
  if (!store.getState().user.userProfile.userId || !officeId) return undefined;
  const isSameSession = await rememberSession();
  const activation = await underLoader(() => {
    trackEvent('Profile', 'store_name_confirm');
    const answer = activateOutlet(officeId);
    store.dispatch(hidePopupAction());
    return answer;
  });
  if (!activation || !(await isSameSession())) return undefined;
  if (activation.isDone) {
    followOutlet(code);
    trackEvent('Profile', 'store_name_confirm');
  }
  return activation;
}
