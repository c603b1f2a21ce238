import { apiCatalogue } from '@/api/apiCatalogue';
import { getUserData } from '@/api/device/userData';
import { rememberSession } from '@/api/rememberSession';
import { resultTypes, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { loadUserDataAction, type UserProfile } from '@/app/store/userSlice';

/** What sellers change of their own data, apart from the photo. */
export interface OwnData {
  email: string;
  /** The 10 digits after "+7"; empty for none. */
  phoneNumberBonus: string;
}

/** The back end wants the whole profile; what the seller may not change goes back as it came. */
async function send(profile: UserProfile) {
  const { surname, firstName, patronymicName, outletCode, outletAddress } = profile;
  try {
    const answer = await apiCatalogue.user.changeUser({
      email: profile.email || null,
      surname,
      firstName,
      patronymicName,
      phoneNumber: Number(profile.phoneNumber),
      userPhotoUuid: profile.userPhotoUuid || null,
      outletCode,
      outletAddress,
      userId: Number(profile.userId),
      phoneNumberBonus: profile.phoneNumberBonus || null,
    });
    if (answer?.resultType !== resultTypes.ERROR) return true;
    store.dispatch(showErrorMessageAction(answer.resultInfo || SOMETHING_WENT_WRONG));
  } catch {
    // The request layer has told the user.
  }
  return false;
}

/** Saves the seller's own data and brings the profile up to date; tells whether it was saved. */
export const saveOwnData = (data: OwnData) =>
  underLoader(async () => {
    const isSameSession = await rememberSession();
    const { userProfile, avatarId } = store.getState().user;
    const changed = { ...userProfile, ...data, userPhotoUuid: avatarId };
    const isSaved = await send(changed);
    if (!isSaved || !(await isSameSession())) return false;
    // The reload may fail, and the next save must not bring back what was there before.
    store.dispatch(loadUserDataAction(changed));
    await getUserData();
    return true;
  });
