/** @jest-environment node */
import { startTestServer } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});

const atTheGarage = { latitude: 53.5445, longitude: 9.9943 };
const anHourAway = { latitude: 53.9, longitude: 9.9943 };

test.each([
  ['Main Entrance', 'lock-1', {}, 200],
  ['Roof Terrace, locked down', 'lock-4', {}, 400],
  ['Bicycle Cellar, offline', 'lock-5', {}, 400],
  ['Garage, without a position', 'lock-3', {}, 400],
  ['Garage, from afar', 'lock-3', anHourAway, 400],
  ['Garage, from near by', 'lock-3', atTheGarage, 200],
])('%s', async (_door, lock, position, status) => {
  const client = await server.signIn('ben@example.com');
  const body = { ...position, organizationRef: 'harbor-pier' };
  const response = await client('POST', `/integrations/kisi/v1.0/locks/${lock}/unlock`, body);
  expect(response.status).toBe(status);
  if (status === 400)
    expect(response.body).toEqual({ type: 'EXCEPTION_KISI_UNLOCK_ERROR', message: expect.stringMatching(/\w/) });
});

test('doors open for members of their location only', async () => {
  const liam = await server.signIn('liam@example.com');
  const body = { organizationRef: 'harbor-pier' };
  expect((await liam('POST', '/integrations/kisi/v1.0/locks/lock-1/unlock', body)).status).toBe(403);
  expect((await liam('GET', '/integrations/kisi/v1.0/locks?organizationRef=harbor-pier')).status).toBe(403);

  server.data.locks.push({ ...server.data.locks[0]!, id: 'lock-there', organizationRef: 'old-town-studios' });
  const felix = await server.signIn('felix@example.com');
  expect((await felix('POST', '/integrations/kisi/v1.0/locks/lock-1/unlock', body)).status).toBe(200);
  expect((await felix('POST', '/integrations/kisi/v1.0/locks/lock-there/unlock', body)).status).toBe(404);
});
