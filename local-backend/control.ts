import type { SentMessage } from './core/messages';
import type { Misbehaviour } from './core/misbehaviour';
import type { ReceivedRequest } from './core/traffic';
import type { RemoteKey } from './others/remoteConfig';

/** Steers a running back end, for tests and for scripts: `controlOf('http://localhost:8080')`. */
export function controlOf(address: string) {
  async function ask(method: string, path: string, body?: unknown) {
    const answer = await fetch(`${address}/control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`The back end refused ${path}: ${await answer.text()}`);
    return answer.json();
  }
  const messages = (): Promise<SentMessage[]> => ask('GET', 'messages');
  const requests = (): Promise<ReceivedRequest[]> => ask('GET', 'requests');

  return {
    /** Back to the state after a start; everybody is signed out. */
    reset: (): Promise<void> => ask('POST', 'reset'),
    misbehave: (misbehaviour: Misbehaviour): Promise<void> =>
      ask('POST', 'misbehave', misbehaviour),
    /** Ends every misbehaviour. */
    behave: (): Promise<void> => ask('POST', 'behave'),
    /** Lets time pass for the back end: tokens and SMS codes expire, sales go on. */
    passTime: (seconds: number): Promise<void> => ask('POST', 'clock', { seconds }),
    setRemoteValue: (key: RemoteKey, value: string): Promise<void> =>
      ask('POST', 'remote-config', { key, value }),
    /** The help desk's operator writes to the seller with this id. */
    operatorWrites: (userId: number, text: string): Promise<void> =>
      ask('POST', 'operator', { userId, text }),
    /** SMS and letters, the newest last. */
    messages,
    /** The newest code that was sent to a number of 10 digits. */
    smsCode: async (phoneNumber: string) =>
      (await messages()).findLast(({ to, code }) => to === phoneNumber && code)?.code,
    /** The app's calls in the order in which they came, the newest last. */
    requests,
    /** Those of them whose paths end so. */
    callsTo: async (ending: string) =>
      (await requests()).filter(({ path }) => path.endsWith(ending)),
  };
}
