import { getConfig } from '@/app/store/activeConfig';
import { contentOf, type PickedFile } from '@/platform/pickedFile';
import { answer, text } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { fetchFile } from '../request';
import { done, LONGEST_WAIT } from '../requestParts';
import { path, secured } from './calls';

const SECURED = '/kordealer/secured/fs/DOLVENIK_PHOTO_PROFILE';
const PUBLIC = '/kordealer/public/fs/DOLVENIK_PHOTO_PROFILE';

const savedFile = answer({ fileUuid: text, message: text, resultInfo: text });

async function upload(address: string, picture: PickedFile, addToken: boolean) {
  const form = new FormData();
  form.append('dataFile', await contentOf(picture));
  // No "Content-Type" from here: only the platform knows the boundary that it puts into the form.
  return savedFile(await fetchFile(getConfig().host + address, 'POST', {}, form, addToken));
}

/** The seller's profile photo in the file store: by phone number until signed in, then by token. */
export const form = {
  photoSave: (picture: PickedFile) => upload(`${SECURED}/file/`, picture, true),
  photoSavePublic: (picture: PickedFile, phoneNumber: string) =>
    upload(PUBLIC + path`/file/${phoneNumber}`, picture, false),
  deletePhoto: (id: string) => secured.delete(done, SECURED + path`/${id}`),
  /** Whatever the status, the answer comes back; only its status tells anything. */
  deletePhotoPublic: (id: string, phoneNumber: string) =>
    withTimeLimit(LONGEST_WAIT, (signal) =>
      fetch(getConfig().host + PUBLIC + path`/${phoneNumber}/${id}`, { method: 'DELETE', signal }),
    ),
};
