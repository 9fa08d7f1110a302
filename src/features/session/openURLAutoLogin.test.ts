import { openInAppBrowser } from '@/platform/opener';
import { openURLAutoLogin } from './openURLAutoLogin';

jest.mock('@/platform/opener', () => ({ openInAppBrowser: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showProgress: (request: Promise<unknown>) => request }));
jest.mock('@/data/api/addresses', () => ({ urlApi: 'https://api.example.com', urlWebsite: 'https://www.example.com' }));

const mockResponse = (json: object, ok = true) => {
  global.fetch = jest.fn(async () => new Response(JSON.stringify(json), { status: ok ? 200 : 401 }));
};

test.each([
  ['/networks/1', { token: 'a/b' }, true, 'https://www.example.com/networks/1?token=a%2Fb'],
  ['/networks/1?tab=apps', { token: 'ab' }, true, 'https://www.example.com/networks/1?tab=apps&token=ab'],
  ['/networks/1', { type: 'EXCEPTION_UNAUTHORIZED' }, false, 'https://www.example.com/networks/1'],
  ['/networks/1', {}, true, 'https://www.example.com/networks/1'],
])('opens %s with a token if the server returns one: %j', async (path, json, ok, address) => {
  mockResponse(json, ok);
  await openURLAutoLogin(path);
  expect(openInAppBrowser).toHaveBeenLastCalledWith(address);
});

test.each(['.evil.example', '@evil.example', '//evil.example', ''])(
  'rejects "%s", because the token could be sent to another host',
  async (path) => {
    mockResponse({ token: 'ab' });
    await expect(openURLAutoLogin(path)).rejects.toThrow();
    expect(fetch).not.toHaveBeenCalled();
  },
);
