import { useState } from 'react';
import { useLatestOnly } from '@/api/latestOnly';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { type Checks, checksOf, runSubscriberChecks } from './subscriberChecks';

/** The check of the order's number, as far as it has come. */
export function useSubscriberChecks() {
  const order = usePelorinContext();
  const runs = useLatestOnly();
  const [stage, setStage] = useState<'not run' | 'running' | 'stopped' | 'saved'>('not run');
  const personalInfo = usePelorinState((state) => state.personalInfo);
  const tariffs = usePelorinState((state) => state.availableTariffsState);

  // The saves of later steps count too, each from its answer on.
  const perform = usePelorinState((state) => state.perform);
  const [answered, setAnswered] = useState(perform);
  if (!perform.isLoading && perform !== answered) setAnswered(perform);
  const save = stage === 'saved' ? answered : undefined;
  const checks: Checks = stage === 'not run' ? {} : checksOf(personalInfo, tariffs, save);

  return {
    checks,
    isLoading: stage === 'running',
    isCheckOk: Boolean(save?.data?.OrderId) && !save?.isError,
    saveMessage: save?.message ?? undefined,
    async checkMsisdn() {
      const counts = runs.begin();
      setStage('running');
      const isSaved = await runSubscriberChecks(order, counts);
      if (counts()) setStage(isSaved ? 'saved' : 'stopped');
    },
    /** The number or the name has changed. */
    voidChecks() {
      runs.drop();
      setStage('not run');
    },
  };
}
