import { getImageAttachmentFromBlob } from '@/api/device/storedFiles';
import { getDealerApiHeadersWithToken } from '@/api/groups/dealerCalls';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { dealerUser } from '@/api/groups/dealerUser';
import { useLookUp } from '../common/useLookUp';

export const useUserRecord = (userId?: number) =>
  useLookUp(
    userId ? `user ${userId}` : undefined,
    () => dealerUser.fetchDealerDetailUserData(userId),
    'Error while fetching details dealer user info',
  );

export const useGroup = (groupId?: number) =>
  useLookUp(
    groupId === undefined ? undefined : `group ${groupId}`,
    () => dealerTasksApi.fetchGroupResponsibleById(groupId),
    'Error while fetching responsible group',
  ).value;

/** A profile photo as a data address. */
export const usePhoto = (photoId = '') =>
  useLookUp(
    photoId ? `photo ${photoId}` : undefined,
    async () =>
      getImageAttachmentFromBlob(
        dealerUser.urlForFetchProfilePhoto(photoId),
        await getDealerApiHeadersWithToken(),
        'image/jpeg',
      ),
    'Error while fetching user profiel photo',
  ).value;
