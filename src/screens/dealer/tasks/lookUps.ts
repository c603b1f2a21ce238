/*
 * Loads users, groups and photos by id through useLoaded, under keys such as "user 7" that keep
 * the sorts apart.
 */
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { dealerUser } from '@/api/groups/dealerUser';
import { useLoaded } from '@/api/useLoaded';
import { loadProfilePhoto } from '../look-ups/profilePhoto';

/**
 * A missing id or 0 gives no key. Returns the whole result, so callers take value themselves.
 */
export const useUserRecord = (userId?: number) =>
  useLoaded(
    userId ? `user ${userId}` : undefined,
    () => dealerUser.fetchDealerDetailUserData(userId),
    'Error while fetching details dealer user info',
  );

/**
 * Just undefined means no group here; 0 would make a key.
 */
export const useGroup = (groupId?: number) =>
  useLoaded(
    groupId === undefined ? undefined : `group ${groupId}`,
    () => dealerTasksApi.fetchGroupResponsibleById(groupId),
    'Error while fetching responsible group',
  ).value;

/** A profile photo as a data address. */
export const usePhoto = (photoId = '') =>
  useLoaded(
    photoId ? `photo ${photoId}` : undefined,
    () => loadProfilePhoto(photoId),
    'Error while fetching user profiel photo',
  ).value;
