import { apiCatalogue } from '@/api/apiCatalogue';
import { getUserData } from '@/api/device/userData';
import { resultTypes, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';

/** What sellers change of their own data, apart from the photo. */
export interface OwnData {
  email: string;
  /** The 10 digits after "+7"; empty for none. */
  phoneNumberBonus: string;
}

/** The back end wants the whole profile; what the seller may not change goes back as it came. */
async function send({ email, phoneNumberBonus }: OwnData) {
  const { userProfile, avatarId } = store.getState().user;
  const { surname, firstName, patronymicName, outletCode, outletAddress } = userProfile;
  try {
    const answer = await apiCatalogue.user.changeUser({
      email: email || null,
      surname,
      firstName,
      patronymicName,
      phoneNumber: Number(userProfile.phoneNumber),
      userPhotoUuid: avatarId || null,
      outletCode,
      outletAddress,
      userId: Number(userProfile.userId),
      phoneNumberBonus: phoneNumberBonus || null,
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
    const isSaved = await send(data);
    if (isSaved) await getUserData();
    return isSaved;
  });
