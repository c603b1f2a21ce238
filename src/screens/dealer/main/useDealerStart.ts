/*
 * Gathers what the dealer's first screen needs: whether an update is offered, whether loading the
 * pages failed, and the user's name and photo. `start` asks about the update first, then loads the
 * pages and the user side by side, handing over each piece as it arrives. The hook merges these
 * pieces into one state, while the pages themselves are read from the store.
 */
import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import {
  getDealerTokenPayload,
  getDealerUserData,
  storedDealerUserDetailInfo,
  storedDealerUserInfo,
} from '@/api/dealerSession';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { whileWanted } from '@/api/latestOnly';
import { trackEvent } from '@/app/analytics/analytics';
import { store, useAppSelector } from '@/app/store/store';
import { loadProfilePhoto } from '../look-ups/profilePhoto';
import { dealerFailure } from '../model/dealerRecords';
import { getAvailablePagesAction } from '../portalState';

interface DealerStart {
  softUpdateAvailable: boolean;
  havePagesFailed: boolean;
  name: string;
  /** As a data address. */
  profilePhoto: string;
}

const UPDATE_REQUIRED = 426;

/**
 * Status 426 makes the update compulsory. Another failure counts as no update, so a failed check
 * doesn't hold up the start.
 */
async function askForUpdate() {
  try {
    const { updateNeed } = await apiCatalogue.dealerAuth.checkSoftUpdateAvailability();
    return updateNeed ? 'recommended' : 'none';
  } catch (failure) {
    return dealerFailure(failure).status === UPDATE_REQUIRED ? 'required' : 'none';
  }
}

async function start(show: (learnt: Partial<DealerStart>) => void, isShown: () => boolean) {
  const update = await askForUpdate();
  // A compulsory update ends the start here: neither pages nor user are asked for.
  if (update === 'required' || !isShown()) return;
  show({ softUpdateAvailable: update === 'recommended' });
  // Not awaited, so slow pages don't delay the name.
  store.dispatch(getAvailablePagesAction()).then((havePagesFailed) => show({ havePagesFailed }));

  const { userId } = await getDealerTokenPayload();
  if (!userId) return;
  await getDealerUserData(userId);
  // Read only after the call above has finished, whose own result isn't used.
  const [user, details] = await Promise.all([storedDealerUserInfo(), storedDealerUserDetailInfo()]);
  if (!isShown()) return;
  trackEvent('main_dealer', 'main_open');
  show({ name: user?.firstName ?? '' });
  if (!details?.profilePhotoUuid) return;
  // Without its photo the avatar keeps the letter.
  show({ profilePhoto: await loadProfilePhoto(details.profilePhotoUuid).catch(() => '') });
}

/** Loads what the portal's first screen shows; again when the connection is back, if it is missing. */
export function useDealerStart() {
  const [learnt, setLearnt] = useState<DealerStart>({
    softUpdateAvailable: false,
    havePagesFailed: false,
    name: '',
    profilePhoto: '',
  });
  const hasPages = useAppSelector(({ dealerApp }) => dealerApp.mainAvailablePages.length > 0);
  // Both must be there: with pages loaded but an empty name, a repeat is still wanted.
  const repeats = useTimesToRepeat(!hasPages || learnt.name === '');

  // biome-ignore lint/correctness/useExhaustiveDependencies: each repeat starts anew
  useEffect(() => {
    // What `whileWanted` returns serves as the effect's cleanup. Each piece is merged into the
    // latest state, so pieces can arrive in any order without wiping one another.
    return whileWanted((isWanted) => {
      start((more) => setLearnt((last) => ({ ...last, ...more })), isWanted);
    });
  }, [repeats]);

  const reloadPages = async () => {
    const havePagesFailed = await store.dispatch(getAvailablePagesAction(true));
    setLearnt((last) => ({ ...last, havePagesFailed }));
  };
  return { ...learnt, reloadPages };
}
