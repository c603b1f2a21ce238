import { useLatestOnly } from '@/api/latestOnly';
import { useSingleStep } from '@/api/singleStep';

/** Runs one request of a form at a time; `isStillOpen` tells whether its answer may move anything. */
export function usePortalStep() {
  const single = useSingleStep();
  const answers = useLatestOnly();
  return (step: (isStillOpen: () => boolean) => Promise<unknown>) =>
    single.run(() => step(answers.begin()));
}
