import { PASSWORD } from '../people/password';
import { type RunningServer, startServer } from '../server';

let server: RunningServer;

/** A back end for the tests of one file; hands out its address. */
export function serverForTests() {
  beforeAll(async () => {
    server = await startServer({ port: 0, quiet: true });
  });
  afterAll(() => server.stop());
  return () => server.address;
}

const SERVICES = { seller: '/seller/prod', dealer: '/dealer/dev' };

/** A device that calls as the app does, with the token of whoever is signed in on it. */
export function phone(deviceId: string, service: keyof typeof SERVICES = 'seller') {
  const device = {
    token: '',
    async call(method: string, path: string, body?: unknown) {
      const response = await fetch(server.address + SERVICES[service] + path, {
        method,
        headers: {
          'Content-Type': 'application/json',
          Version: '1.7.24',
          deviceId,
          ...(service === 'dealer' && { SystemName: 'Dolvenik' }),
          ...(device.token && { Authorization: `Bearer ${device.token}` }),
        },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      return { status: response.status, answer: await response.json() };
    },
    async signIn(phoneNumber: string, password = PASSWORD) {
      const credentials = { phoneNumber, password, deviceId };
      const { answer } = await device.call('POST', '/auth/public/auth/login', credentials);
      device.token = answer.data.token ?? '';
      return answer;
    },
  };
  return device;
}
