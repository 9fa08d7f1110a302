import { openUntilRedirect } from '@/platform/opener';
import { windowOpen } from './windowOpen';

jest.mock('@/platform/opener', () => ({ openUntilRedirect: jest.fn(), appRedirectUrl: 'workspace://' }));
jest.mock('@/platform/randomId', () => ({ createRandomId: jest.requireActual('node:crypto').randomUUID }));

test.each([
  ['credentials=a1B2', 'a1B2'],
  ['credentials=a-b_c.d%2Be%3D%2F%23%3B%3F', 'abcde'],
  ['error=&credentials=a1', 'a1'],
  ['error=access_denied&credentials=a1', undefined],
  ['credentials=', undefined],
  ['', undefined],
])('parses the redirect query "%s" into the credentials %j', async (query, credentials) => {
  jest.mocked(openUntilRedirect).mockImplementation(async (_, redirectUrl) => `${redirectUrl}?${query}`);
  expect(await windowOpen('XERO')).toBe(credentials);
});

test('redirects to a random URL each time, and returns undefined if the window is closed', async () => {
  jest.mocked(openUntilRedirect).mockReset().mockResolvedValue(undefined);
  expect(await windowOpen('GOOGLE')).toBeUndefined();
  await windowOpen('GOOGLE');
  const [first, second] = jest.mocked(openUntilRedirect).mock.calls;
  expect(first?.[0]).toContain(`/google/v1.0/oauth2/authorize?redirect_url=${encodeURIComponent(first?.[1] ?? '')}`);
  expect(first?.[1]).toMatch(/^workspace:\/\/\?.{20,}$/);
  expect(first?.[1]).not.toBe(second?.[1]);
});
