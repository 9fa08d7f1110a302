/** @jest-environment node */
import { startTestServer } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});

const atTheGarage = { latitude: 53.5445, longitude: 9.9943 };
const anHourAway = { latitude: 53.9, longitude: 9.9943 };

test.each([
  ['an online door', 'lock-1', {}, 200],
  ['a door that is locked down', 'lock-4', {}, 400],
  ['an offline door', 'lock-5', {}, 400],
  ["a geofenced door without the user's position", 'lock-3', {}, 400],
  ['a geofenced door from far away', 'lock-3', anHourAway, 400],
  ['a geofenced door from nearby', 'lock-3', atTheGarage, 200],
])('checks status and distance before unlocking %s', async (_door, lock, position, status) => {
  const client = await server.signIn('ben@example.com');
  const body = { ...position, organizationRef: 'harbor-pier' };
  const response = await client('POST', `/integrations/kisi/v1.0/locks/${lock}/unlock`, body);
  expect(response.status).toBe(status);
  if (status === 400)
    expect(response.body).toEqual({ type: 'EXCEPTION_KISI_UNLOCK_ERROR', message: expect.stringMatching(/\w/) });
});

test('unlocks doors only for members of their location', async () => {
  const liam = await server.signIn('liam@example.com');
  const body = { organizationRef: 'harbor-pier' };
  expect((await liam('POST', '/integrations/kisi/v1.0/locks/lock-1/unlock', body)).status).toBe(403);
  expect((await liam('GET', '/integrations/kisi/v1.0/locks?organizationRef=harbor-pier')).status).toBe(403);

  server.data.locks.push({ ...server.data.locks[0]!, id: 'lock-there', organizationRef: 'old-town-studios' });
  const felix = await server.signIn('felix@example.com');
  expect((await felix('POST', '/integrations/kisi/v1.0/locks/lock-1/unlock', body)).status).toBe(200);
  expect((await felix('POST', '/integrations/kisi/v1.0/locks/lock-there/unlock', body)).status).toBe(404);
});
