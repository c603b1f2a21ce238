import { log } from '@/platform/log';
import { smsRetriever } from '@/platform/smsRetriever';

/** Hands over the code of each SMS that arrives for the app, until the returned function is called. */
export function listenForCodes(onCode: (code: string) => void) {
  let isStopped = false;
  let stopListening = () => {};

  const listen = async () => {
    const hasStarted = await smsRetriever.start();
    if (!hasStarted || isStopped) return;
    stopListening = smsRetriever.onMessage(({ message = '' }) => {
      // One start is good for one SMS.
      stopListening();
      listenAnew();
      const [code] = /\d{5}/.exec(message) ?? [];
      if (code) onCode(code);
    });
  };
  const listenAnew = () =>
    listen().catch((error) => log.warn('The code has to be typed: no SMS can be read', error));

  listenAnew();
  return () => {
    isStopped = true;
    stopListening();
  };
}
