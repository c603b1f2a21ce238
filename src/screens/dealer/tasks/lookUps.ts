import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { dealerUser } from '@/api/groups/dealerUser';
import { loadProfilePhoto } from '../look-ups/profilePhoto';
import { useLookUp } from '../look-ups/useLookUp';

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
    () => loadProfilePhoto(photoId),
    'Error while fetching user profiel photo',
  ).value;
