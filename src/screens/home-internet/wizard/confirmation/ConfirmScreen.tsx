/*
 * Shows the finished order for a last look and, on confirmation, saves the draft and goes on. The
 * seller's permission decides whether an SMS code is asked for first.
 */
import { useState } from 'react';
import { useSingleStep } from '@/api/singleStep';
import { SellerPermissions } from '@/api/tokenClaims';
import { usePelorinContext } from '../../store/PelorinContext';
import { saveDraft, sellerMay } from '../order';
import { useGoOnForGood } from '../routes';
import { ConfirmScreenComponent } from './ConfirmScreenComponent';
import { summaryOf } from './summary';

export function ConfirmScreen() {
  const order = usePelorinContext();
  const goOnForGood = useGoOnForGood();
  const confirming = useSingleStep();
  // Worked out once, on the first render, so later changes in the store do not alter what is being
  // read out.
  const [summary] = useState(() => summaryOf(order.getState()));

  const confirm = async () => {
    // Saved before the permission is awaited, so the draft does not depend on that answer.
    saveDraft(order);
    const needsNoCode = await sellerMay(SellerPermissions.BC_ORDER_WITHOUT_VERIFICATION);
    goOnForGood(needsNoCode ? 'PelorinTimeslots' : 'PelorinSmsScreen');
  };

  return <ConfirmScreenComponent {...summary} onNextButtonPress={() => confirming.run(confirm)} />;
}
