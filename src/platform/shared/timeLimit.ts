/**
 * Runs a request, whose signal is aborted when it has not ended after so many milliseconds. Android
 * itself sets no end to it, and what the user was told had no answer must not go out later.
 */
export async function withTimeLimit<Answer>(
  limit: number,
  send: (signal: AbortSignal) => Promise<Answer>,
  controller = new AbortController(),
  onEnd?: () => void,
) {
  const timer = setTimeout(() => {
    controller.abort();
    onEnd?.();
  }, limit);
  try {
    return await send(controller.signal);
  } finally {
    clearTimeout(timer);
  }
}
