/** @jest-environment node */
import { text } from 'node:stream/consumers';
import { send, startTestServer } from '../../testClient';

test('returns a guide only to users with access, and to others only its visibility', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const ben = await server.signIn('ben@example.com');
  const guest = server.createClient();
  const getTitles = async (client: typeof anna) =>
    (await client('GET', '/guides/v1.0?organizationRef=harbor-pier')).body.guides.map(
      ({ title }: { title: string }) => title,
    );
  expect(await getTitles(guest)).toEqual(['Getting In']);
  expect(await getTitles(ben)).not.toContain('Closing the Building');

  const sent = { organizationRef: 'harbor-pier', title: 'Alarm', visibilityType: 'admins', media: [{ key: 'room-1' }] };
  expect((await ben('POST', '/guides/v1.0', { guide: sent })).status).toBe(403);
  const { guide } = (await anna('POST', '/guides/v1.0', { guide: sent })).body;
  const path = `/guides/v1.0/${guide.id}`;
  expect(guide.media).toEqual([
    { key: 'room-1', url: `${server.address}/files/room-1`, mime: 'image/svg+xml', width: 1600, height: 800 },
  ]);
  const { id, organizationRef, visibilityType } = guide;
  expect(await ben('GET', path)).toEqual({ status: 200, body: { guide: { id, organizationRef, visibilityType } } });
  expect((await ben('GET', `${path}/translation?locale=de`)).status).toBe(403);
  expect((await ben('POST', '/guides/v1.0/images/upload_url', { image: { type: 'image/png' } })).status).toBe(403);
});

test('returns image URLs in guides with the host name that the client has used', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const path = '/guides/v1.0/guide-1';
  const { guide } = (await anna('GET', path)).body;
  expect(guide.description).toContain(`](${server.address}/files/`);
  await anna('PUT', path, { guide });

  const otherAddress = server.address.replace('localhost', '127.0.0.1');
  const response = await text(await send(`${otherAddress}/api${path}`, 'GET', {}));
  expect(JSON.parse(response).guide.description).toContain(`](${otherAddress}/files/`);
});
