import { apiCatalogue } from '@/api/apiCatalogue';
import { getImageAttachmentFromBlob } from '@/api/device/storedFiles';
import { getDealerApiHeadersWithToken } from '@/api/groups/dealerCalls';

/** Somebody's photo as a data address. */
export const loadProfilePhoto = async (photoId: string) =>
  getImageAttachmentFromBlob(
    apiCatalogue.dealerUser.urlForFetchProfilePhoto(photoId),
    await getDealerApiHeadersWithToken(),
    'image/jpeg',
  );
