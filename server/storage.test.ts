/** @jest-environment node */
import { text } from 'node:stream/consumers';
import { send, startTestServer } from './testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});

async function upload({ uploadUrl, uploadUrlFields }: { uploadUrl: string; uploadUrlFields: object }, content: string) {
  const fields = Object.entries(uploadUrlFields).map(([name, value]) => [`name="${name}"`, value]);
  const parts = [...fields, ['name="file"; filename="photo.png"', content]];
  const body = parts.map(([head, value]) => `--cut\r\nContent-Disposition: form-data; ${head}\r\n\r\n${value}\r\n`);
  const headers = { 'Content-Type': 'multipart/form-data; boundary=cut' };
  const response = await send(uploadUrl, 'POST', headers, `${body.join('')}--cut--\r\n`);
  return { status: response.statusCode, body: await text(response) };
}

test("deletes only the user's own files with their account", async () => {
  const [grace, hugo] = [await server.signIn('grace@example.com'), await server.signIn('hugo@example.com')];
  await grace('PUT', '/settings/v1.0/user', { user: { photoKey: 'user-hugo' } });
  await grace('DELETE', '/users/v1.1/user-grace');
  const { user } = (await hugo('GET', '/settings/v1.0')).body;
  const getStatus = async () => (await send(user.photoUrl, 'GET', {})).statusCode;
  expect(await getStatus()).toBe(200);
  await hugo('DELETE', '/users/v1.1/user-hugo');
  expect(await getStatus()).toBe(404);
});

test('uploads a profile photo, and returns its URL after its key was saved', async () => {
  const client = await server.signIn('ben@example.com');
  const askTarget = async (type: string) =>
    (await client('POST', '/users/v1.0/user-ben/picture/upload_url', { image: { type, height: 1, width: 1 } })).body;

  const { image } = await askTarget('image/png');
  expect(
    await upload({ ...image, uploadUrlFields: { ...image.uploadUrlFields, signature: 'guessed' } }, 'x'),
  ).toMatchObject({ status: 403 });
  expect(await upload(image, 'a picture')).toEqual({ status: 204, body: '' });

  const { user } = (await client('PUT', '/settings/v1.0/user', { user: { photoKey: image.key } })).body;
  expect(await text(await send(user.photoUrl, 'GET', {}))).toBe('a picture');
  const removed = (await client('PUT', '/settings/v1.0/user', { user: { photoKey: null } })).body.user;
  expect(removed).not.toHaveProperty('photoUrl');

  const tooLarge = await upload((await askTarget('image/png')).image, 'x'.repeat(11 * 1024 * 1024));
  expect(tooLarge.status).toBe(400);
  expect(tooLarge.body).toMatch(/^<Code>EntityTooLarge<\/Code>\n<MaxSizeAllowed>10485760<\/MaxSizeAllowed>$/m);

  expect((await askTarget('text/html')).type).toBe('EXCEPTION_CAMERA_INVALID_IMAGE');
});

test.each(['text/html', 'TEXT/HTML', 'image/svg+xml'])(
  'serves an uploaded %s file only as a sandboxed download',
  async (type) => {
    const client = await server.signIn('ben@example.com');
    const { attachment } = (await client('POST', '/chats/attachments/upload_url', { attachment: { type } })).body;
    await upload(attachment, '<script>alert()</script>');
    expect((await send(`${server.address}/files/${attachment.key}`, 'GET', {})).headers).toMatchObject({
      'content-disposition': 'attachment',
      'content-security-policy': 'sandbox',
    });
  },
);
