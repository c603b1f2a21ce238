/*
 * Feeds `readAnswer` a stubbed `fetch` under Android and pins which texts count as an answer that
 * broke off and which read as `false` or as parsed JSON.
 */
import { Platform } from 'react-native';
import { readAnswer } from './readAnswer';

afterEach(() => jest.restoreAllMocks());

test.each([
  { body: '{"resultType":"ERR', outcome: 'failure' },
  { body: '', length: '120', outcome: 'failure' },
  { body: '', isGivenUp: true, outcome: 'failure' },
  { body: '', length: '0', outcome: false },
  { body: 'OK', outcome: false },
  { body: '[1]', outcome: [1] },
])('Android hands over a cut answer like a whole one: %j', async (sent) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const controller = new AbortController();
  const response = {
    status: 200,
    headers: new Headers(sent.length ? { 'Content-Length': sent.length } : {}),
    async text() {
      // The abort falls while the body is being read, so the signal is already aborted when the
      // empty text is judged.
      if (sent.isGivenUp) controller.abort();
      return sent.body;
    },
  };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(response as Response);

  const outcome = await readAnswer('https://host/order', { signal: controller.signal }).then(
    ({ data }) => data,
    () => 'failure',
  );
  expect(outcome).toEqual(sent.outcome);
});
