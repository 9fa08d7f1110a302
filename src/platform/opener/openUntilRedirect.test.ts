import { dismissBrowser, openBrowserAsync, type WebBrowserResult } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { mockAppState, setAppState } from '@/platform/appState/forTests';
import { closeOverlays } from '@/platform/backButton';
import { appRedirectUrl, openUntilRedirect } from '.';

jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(),
  dismissBrowser: jest.fn(() => Promise.reject(new Error('It is closed already.'))),
  WebBrowserPresentationStyle: {},
}));

const back = `${appRedirectUrl}?status=pending`;

const sendLink = (url: string) => jest.mocked(Linking.addEventListener).mock.lastCall?.[1]({ url });

/** Opens a page in a mocked in-app browser. `onResult` is called with the result. */
async function openPage(system: 'android' | 'ios', url = 'https://pay.example') {
  jest.replaceProperty(Platform, 'OS', system);
  let close = async () => {
    setAppState('background');
    await pass(0);
    setAppState('active');
  };
  const response = new Promise<WebBrowserResult>((resolve) => {
    // Android resolves when the browser opens, iOS when it closes.
    if (system === 'android') resolve({ type: 'opened' } as WebBrowserResult);
    else close = async () => resolve({ type: 'cancel' } as WebBrowserResult);
  });
  jest.mocked(openBrowserAsync).mockReturnValue(response);
  const onResult = jest.fn();
  openUntilRedirect(url).then(onResult);
  await pass(0);
  return { onResult, close };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockAppState();
  setAppState('active');
});
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

describe.each(['android', 'ios'] as const)('web page opened on %s', (system) => {
  test.each([
    ['before the browser closes', ['link']],
    ['while the browser closes', ['close', 'link']],
    ['shortly after the browser has closed', ['close', 900, 'link']],
    ['after deep links to pages of the app', ['suite/chats', '/suite?status=success', 5000, 'link']],
  ])('returns the redirect URL when it arrives %s', async (_when, events) => {
    const { onResult, close } = await openPage(system);
    for (const event of events) {
      if (typeof event === 'number') await pass(event);
      else if (event === 'close') await close();
      else sendLink(event === 'link' ? back : appRedirectUrl + event);
    }
    await pass(0);
    expect(onResult).toHaveBeenCalledWith(back);
  });

  test('returns undefined if no redirect URL arrives within a second after the browser has closed', async () => {
    const { onResult, close } = await openPage(system);
    await pass(60_000);
    await close();
    await pass(900);
    expect(onResult).not.toHaveBeenCalled();
    await pass(100);
    expect(onResult).toHaveBeenCalledWith(undefined);
  });
});

test('returns undefined for a page that iOS has closed without an event when another page opens', async () => {
  const first = await openPage('ios');
  jest.mocked(dismissBrowser).mockReturnValueOnce(new Promise(() => undefined));
  const second = await openPage('ios', 'https://pay.example/2');
  await pass(1000);
  expect(first.onResult).toHaveBeenCalledWith(undefined);
  sendLink(back);
  await pass(0);
  expect(second.onResult).toHaveBeenCalledWith(back);
});

test('waits for the browser to close before a deep link opens another page', async () => {
  await openPage('ios');
  let resolveDismiss: (response: WebBrowserResult) => void = () => undefined;
  jest.mocked(dismissBrowser).mockReturnValueOnce(
    new Promise((resolve) => {
      resolveDismiss = resolve as typeof resolveDismiss;
    }),
  );
  const arrive = jest.fn();
  closeOverlays().then(arrive);
  await pass(500);
  expect(arrive).not.toHaveBeenCalled();
  resolveDismiss({ type: 'dismiss' } as WebBrowserResult);
  await pass(0);
  expect(arrive).toHaveBeenCalled();
});

test('ignores the redirect URLs of other pages when a page has its own redirect URL', async () => {
  const response = new Promise<WebBrowserResult>(() => undefined);
  jest.mocked(openBrowserAsync).mockReturnValue(response);
  const own = `${appRedirectUrl}?word`;
  const onResult = jest.fn();
  openUntilRedirect('https://service.example', own).then(onResult);
  await pass(0);
  for (const link of [back, appRedirectUrl, `${appRedirectUrl}?other?credentials=1`, `https://x/?${own}`])
    sendLink(link);
  await pass(0);
  expect(onResult).not.toHaveBeenCalled();
  sendLink(`${own}?credentials=1`);
  await pass(0);
  expect(onResult).toHaveBeenCalledWith(`${own}?credentials=1`);
});

test('returns undefined when the phone has no browser', async () => {
  jest.mocked(openBrowserAsync).mockRejectedValue(new Error('No browser.'));
  expect(await openUntilRedirect('https://pay.example')).toBeUndefined();
});
