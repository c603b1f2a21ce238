import { useRef, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import {
  internalError,
  internalMessage,
  resultTypes,
  type SellerApiAnswer,
  TIMEOUT_ERROR,
} from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { log } from '@/platform/log';
import type { PickedPicture } from '@/platform/photoPicker';
import { answer, number } from '@/platform/shapes';

const failureStatus = answer({ status: number });

const { form } = apiCatalogue;

const LARGEST_SIZE = 5_242_880;
const TOO_LARGE = 'Фото слишком большое или неверного типа: до 200 пикселей, до 5 Мб, JPG или PNG';

/**
 * The seller's photo in the file store. A seller who isn't signed in yet is known there by the
 * phone number.
 */
export function useProfilePhoto(phoneNumber?: string) {
  const dispatch = useAppDispatch();
  const avatarId = useAppSelector(({ user }) => user.avatarId);
  const isAuthenticated = useAppSelector(({ persist }) => persist.isAuthenticated);
  const [isBusy, setBusy] = useState(false);
  /** What was uploaded needs no download; it is told by its id from photos that came otherwise. */
  const [uploaded, setUploaded] = useState<{ id: string; path: string }>();
  const lastPath = useRef('');
  const wasSent = useRef(false);

  const show = (text?: string) => {
    if (text) dispatch(showErrorMessageAction(text));
  };
  const showRefusal = (answer?: SellerApiAnswer) => {
    if (answer?.resultType === resultTypes.ERROR) show(answer.resultInfo);
  };

  const upload = async ({ path, mime, size }: PickedPicture) => {
    if (path === lastPath.current) return;
    lastPath.current = path;
    if (!size) return;
    if (size > LARGEST_SIZE) return show(TOO_LARGE);

    const file = { uri: path, type: mime, name: path.slice(path.lastIndexOf('/') + 1) };
    wasSent.current = true;
    setBusy(true);
    const isSameSession = await rememberSession();
    try {
      const answer = await (phoneNumber
        ? form.photoSavePublic(file, phoneNumber)
        : form.photoSave(file));
      // A refused photo leaves the old one where it is, and one that comes after a sign-out must not
      // become the next seller's.
      if (answer?.fileUuid && (await isSameSession())) {
        dispatch(savePhotoAction(answer.fileUuid));
        setUploaded({ id: answer.fileUuid, path });
      }
      showRefusal(answer);
    } catch {
      // The request layer has told the user.
      log.warn('The photo was not uploaded');
    }
    setBusy(false);
  };

  const removeSignedIn = async (id: string) => {
    try {
      const answered = await form.deletePhoto(id);
      dispatch(savePhotoAction(undefined));
      showRefusal(answered);
    } catch (failure) {
      if (failureStatus(failure).status === internalError) show(internalMessage);
    }
  };

  const removePublic = async (id: string, number: string) => {
    try {
      const { status } = await form.deletePhotoPublic(id, number);
      dispatch(savePhotoAction(undefined));
      if (status === 504) show(TIMEOUT_ERROR);
    } catch {
      log.warn('The photo was not deleted');
    }
  };

  return {
    avatarId,
    /** The photo as it lies on the phone. */
    localPath: uploaded && uploaded.id === avatarId ? uploaded.path : undefined,
    /** A photo is on its way to the file store, or out of it. */
    isBusy,
    upload,
    async remove() {
      if (!avatarId) return;
      setBusy(true);
      if (isAuthenticated) await removeSignedIn(avatarId);
      else if (phoneNumber) await removePublic(avatarId, phoneNumber);
      setBusy(false);
    },
    /** Once a photo of this visit went out, the user knows how it goes. */
    reportMissing: () => {
      if (!wasSent.current) show('Фото с камеры не загружено');
    },
  };
}
