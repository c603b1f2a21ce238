/** Runs once, with the last arguments, when nobody has called for so many milliseconds. */
export function debounce<Arguments extends unknown[]>(
  run: (...values: Arguments) => void,
  milliseconds: number,
) {
  let pending: ReturnType<typeof setTimeout> | undefined;
  return (...values: Arguments) => {
    clearTimeout(pending);
    pending = setTimeout(run, milliseconds, ...values);
  };
}
