/** Runs a request, whose signal is aborted when it has not ended after so many milliseconds. */
export async function withTimeLimit<Answer>(
  limit: number,
  send: (signal: AbortSignal) => Promise<Answer>,
  controller = new AbortController(),
) {
  const timer = setTimeout(() => controller.abort(), limit);
  try {
    return await send(controller.signal);
  } finally {
    clearTimeout(timer);
  }
}
