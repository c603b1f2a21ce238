import { appLifecycle } from '@/platform/appLifecycle';

const PATIENCE = 5 * 60_000;

/**
 * For a sale or an order, which is worth minutes of waiting. Neither system ever gives up a connection
 * that has died silently, and a seller who has to end the app loses all that was typed. Time away from
 * the app doesn't count: the answer may be there on the return. Answers how to stop watching.
 */
export function abortAtEndOfPatience(controller: AbortController) {
  const wait = () => setTimeout(() => controller.abort(), PATIENCE);
  let timer = wait();
  const stopListening = appLifecycle.onChange((phase) => {
    clearTimeout(timer);
    if (phase === 'active') timer = wait();
  });
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}
