import { useEffect } from 'react';
import { reset } from '@/app/navigation/navigationService';
import { useAppSelector } from '@/app/store/store';
import { fetchQuestionnaire } from './loadQuestionnaire';

/**
 * For the result of a sale or a transfer: loads the home-internet question while the result is read.
 * The question reads the finished record, so where it follows, it is the one that ends the sale.
 */
export function useBroadbandQuestion() {
  const isEnabled = useAppSelector(({ app }) => app.isBroadbandOffersEnabled);
  const question = useAppSelector(({ broadbandOffers }) => broadbandOffers.questionText);
  useEffect(() => {
    if (isEnabled) fetchQuestionnaire();
  }, [isEnabled]);

  return {
    /** Opens the question when something was sold and there is one to ask; else runs `finish`. */
    askOr(finish: () => void, isSold: boolean) {
      if (isSold && isEnabled && question) reset('BroadbandQuestionnaire');
      else finish();
    },
  };
}
