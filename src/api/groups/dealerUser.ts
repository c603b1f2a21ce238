import { getConfig } from '@/app/store/activeConfig';
import { dealerUserDetailInfo, dealerUserInfo } from '@/screens/dealer/model/dealerRecords';
import { path } from './calls';
import { dealerQuiet } from './dealerCalls';

/** The people of the dealer portal. */
export const dealerUser = {
  /** Of the one who is signed in. */
  fetchDealerUserData: () => dealerQuiet.get(dealerUserInfo, '/gw/secured/profile/profile/'),
  /** Of anybody; null, without a request, for what is nobody's id. */
  fetchDealerDetailUserData: async (userId: number | undefined) =>
    userId !== undefined && userId > 0
      ? dealerQuiet.get(dealerUserDetailInfo, path`/gw/secured/auth/user/${userId}`)
      : null,
  /** To be fetched with the headers of `getDealerApiHeadersWithToken`. */
  urlForFetchProfilePhoto: (photoId: string) =>
    getConfig(true).host + path`/gw/secured/fs/files/profile_photo/file/${photoId}/download`,
};
