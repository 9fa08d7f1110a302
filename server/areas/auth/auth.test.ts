/** @jest-environment node */
import { startTestServer } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});
afterEach(() => jest.restoreAllMocks());

const email = 'ben@example.com';
const letTimePass = (minutes: number) => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + minutes * 60_000);
};

test('creates an account when a user signs in with a new email address', async () => {
  const client = server.createClient();
  expect(await client('GET', '/settings/v1.0')).toMatchObject({
    status: 401,
    body: { type: 'EXCEPTION_UNAUTHORIZED' },
  });

  await client('POST', '/auth/v1.0/code', { email: ' New@Example.com ' });
  const code = server.readCode('new@example.com');
  expect((await client('POST', '/auth/v1.0/signin', { email: 'new@example.com', code })).status).toBe(200);

  const { body: settings } = await client('GET', '/settings/v1.0');
  // By default, only administrators can see contact details.
  const user = { emailVisibilityType: 'admins', phoneNumberVisibilityType: 'admins' };
  expect(settings).toMatchObject({ userRef: expect.any(String), email: 'new@example.com', user });
  expect(settings).not.toHaveProperty('privacyConsentDate');
});

test('accepts a sign-in code only once, and none that was sent before it', async () => {
  const createCode = async () => {
    await server.createClient()('POST', '/auth/v1.0/code', { email });
    return server.readCode(email);
  };
  const [earlier, code] = [await createCode(), await createCode()];
  const signIn = (typed = code) => server.createClient()('POST', '/auth/v1.0/signin', { email, code: typed });
  expect((await signIn()).status).toBe(200);
  expect((await signIn()).body.type).toBe('EXCEPTION_CODE_NOT_VALID');
  expect((await signIn(earlier)).body.type).toBe('EXCEPTION_CODE_NOT_VALID');
});

test('rejects a code after five wrong attempts, and after ten minutes', async () => {
  const client = server.createClient();
  const signIn = async (code?: string) => (await client('POST', '/auth/v1.0/signin', { email, code })).body.type;

  await client('POST', '/auth/v1.0/code', { email });
  const code = server.readCode(email);
  for (let count = 0; count < 5; count += 1) expect(await signIn('none')).toBe('EXCEPTION_CODE_NOT_VALID');
  expect(await signIn(code)).toBe('EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS');

  await client('POST', '/auth/v1.0/code', { email });
  letTimePass(10);
  expect(await signIn(server.readCode(email))).toBe('EXCEPTION_CODE_NOT_VALID');
});

test('sends at most five codes to an email address within ten minutes', async () => {
  const client = server.createClient();
  const ask = async () => (await client('POST', '/auth/v1.0/code', { email })).body.type;
  for (let count = 0; count < 5; count += 1) expect(await ask()).toBeUndefined();
  expect(await ask()).toBe('EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS');
  letTimePass(10);
  expect(await ask()).toBeUndefined();
});

test('accepts a sign-in link only once, and only for the email address that it was sent to', async () => {
  const client = server.createClient();
  const getProof = async () => {
    await client('POST', '/auth/v1.0/code', { email });
    return new URL(server.data.mails[0]?.link ?? '').searchParams.get('hash');
  };
  const mixed = await client('POST', '/auth/v1.0/signin', { email: 'anna@example.com', hash: await getProof() });
  expect(mixed.body.type).toBe('EXCEPTION_CODE_NOT_VALID');
  const hash = await getProof();
  await client('POST', '/auth/v1.0/signin', { email, hash });
  expect((await client('GET', '/settings/v1.0')).body.email).toBe(email);
  expect((await server.createClient()('POST', '/auth/v1.0/signin', { email, hash })).status).toBe(400);
});

test('ends the session of the previous user when another one signs in on the same device', async () => {
  const client = await server.signIn(email);
  const [session] = server.data.sessions.slice(-1);
  await client('POST', '/auth/v1.0/code', { email: 'anna@example.com' });
  await client('POST', '/auth/v1.0/signin', { email: 'anna@example.com', code: server.readCode('anna@example.com') });
  expect((await client('GET', '/settings/v1.0')).body.email).toBe('anna@example.com');
  expect(server.data.sessions).not.toContain(session);
});

test('signs out the current session, or all other sessions of the user', async () => {
  const [phone, tablet, laptop] = [await server.signIn(email), await server.signIn(email), await server.signIn(email)];
  const ofAnna = await server.signIn('anna@example.com');
  const getStatus = async (client: typeof phone) => (await client('GET', '/settings/v1.0')).status;

  await phone('POST', '/auth/v1.0/signout/other');
  expect([await getStatus(phone), await getStatus(tablet), await getStatus(laptop)]).toEqual([200, 401, 401]);
  await phone('GET', '/auth/v1.0/signout');
  expect([await getStatus(phone), await getStatus(ofAnna)]).toEqual([401, 200]);
});

/** Returns the status of the sign-out request, and of a request after it. */
async function signOutWith(headers: Record<string, string>) {
  const client = await server.signIn(email);
  const { status } = await client('GET', '/auth/v1.0/signout', undefined, headers);
  return [status, (await client('GET', '/settings/v1.0')).status];
}

test.each([
  ['the app in a browser', { Accept: '*/*', 'Sec-Fetch-Dest': 'empty' }],
  ['the app on a phone', {}],
])('signs the user out when %s requests it', async (_, headers) => {
  expect(await signOutWith(headers)).toEqual([200, 401]);
});

test.each([
  ['an image on an iPhone', { Accept: 'image/*,*/*;q=0.8' }],
  ['a page in an older browser', { Accept: 'text/html,application/xhtml+xml,*/*;q=0.8' }],
  ['a video in a browser', { Accept: '*/*', 'Sec-Fetch-Dest': 'video' }],
])('keeps the user signed in when the sign-out URL is loaded as %s', async (_, headers) => {
  expect(await signOutWith(headers)).toEqual([403, 200]);
});

test("changes the user's language when the language of their device changes", async () => {
  const client = await server.signIn(email);
  for (const locale of ['de', 'en']) {
    await client('PUT', '/auth/v1.0', { locale });
    expect((await client('GET', '/settings/v1.0')).body).toMatchObject({ locale });
  }
});

test('changes the email address with a code sent to the new one, unless another account uses it', async () => {
  const client = await server.signIn(email);
  const taken = await client('POST', '/auth/v1.0/email/code', { email: 'anna@example.com' });
  expect(taken.body.type).toBe('EXCEPTION_EMAIL_NOT_VALID');

  await client('POST', '/auth/v1.0/email/code', { email: 'benjamin@example.com' });
  const code = server.readCode('benjamin@example.com');
  const stranger = await server.signIn('felix@example.com');
  expect((await stranger('POST', '/auth/v1.0/email/verify', { email: 'benjamin@example.com', code })).status).toBe(400);
  expect((await client('POST', '/auth/v1.0/email/verify', { email: 'benjamin@example.com', code })).body).toEqual({
    email: 'benjamin@example.com',
  });

  await client('POST', '/auth/v1.0/email/code', { email: 'late@example.com' });
  const late = { email: 'late@example.com', code: server.readCode('late@example.com') };
  await server.signIn('late@example.com');
  expect((await client('POST', '/auth/v1.0/email/verify', late)).status).toBe(400);
});
