import { dismissBrowser, openBrowserAsync, type WebBrowserResult } from 'expo-web-browser';
import { AppState, Linking, Platform } from 'react-native';
import { openUntilReturn, returnLink } from '.';

jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(),
  dismissBrowser: jest.fn(() => Promise.reject(new Error('It is closed already.'))),
  WebBrowserPresentationStyle: {},
}));

const back = `${returnLink}?status=pending`;

const sendLink = (url: string) => jest.mocked(Linking.addEventListener).mock.lastCall?.[1]({ url });

/** Opens a page in a phone's browser; gives what the app hears of it, and the way to close it. */
function openPage(system: 'android' | 'ios') {
  jest.replaceProperty(Platform, 'OS', system);
  let close = () => {
    for (const state of ['background', 'active'] as const)
      jest.mocked(AppState.addEventListener).mock.lastCall?.[1](state);
  };
  const answer = new Promise<WebBrowserResult>((resolve) => {
    // Android answers that the browser is open, iOS that it was closed.
    if (system === 'android') resolve({ type: 'opened' } as WebBrowserResult);
    else close = () => resolve({ type: 'cancel' } as WebBrowserResult);
  });
  jest.mocked(openBrowserAsync).mockReturnValue(answer);
  const heard = jest.fn();
  openUntilReturn('https://pay.example').then(heard);
  return { heard, close };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

describe.each(['android', 'ios'] as const)('a page that leads back, on %s', (system) => {
  test.each([
    ['before the browser closes', ['link']],
    ['as it closes', ['close', 'link']],
    ['a moment later', ['close', 900, 'link']],
    ['after links to pages of the app', ['suite/chats', '/suite?status=success', 5000, 'link']],
  ])('is heard %s', async (_when, events) => {
    const { heard, close } = openPage(system);
    await pass(0);
    for (const event of events) {
      if (typeof event === 'number') await pass(event);
      else if (event === 'close') close();
      else sendLink(event === 'link' ? back : returnLink + event);
    }
    await pass(0);
    expect(heard).toHaveBeenCalledWith(back);
  });

  test('is waited for until the browser has been closed for a second', async () => {
    const { heard, close } = openPage(system);
    await pass(60_000);
    close();
    await pass(900);
    expect(heard).not.toHaveBeenCalled();
    await pass(100);
    expect(heard).toHaveBeenCalledWith(undefined);
  });
});

test('a second page opens only after the first', async () => {
  const { heard } = openPage('ios');
  expect(await openUntilReturn('https://pay.example/2')).toBeUndefined();
  sendLink(back);
  await pass(0);
  expect(heard).toHaveBeenCalledWith(back);
  expect(dismissBrowser).toHaveBeenCalled();

  jest.mocked(openBrowserAsync).mockClear();
  openPage('ios');
  expect(openBrowserAsync).toHaveBeenCalledTimes(1);
  sendLink(back);
});

test('a page with a way back of its own hears of no other', async () => {
  const answer = new Promise<WebBrowserResult>(() => undefined);
  jest.mocked(openBrowserAsync).mockReturnValue(answer);
  const own = `${returnLink}?word`;
  const heard = jest.fn();
  openUntilReturn('https://service.example', own).then(heard);
  for (const link of [back, returnLink, `${returnLink}?other?credentials=1`, `https://x/?${own}`]) sendLink(link);
  await pass(0);
  expect(heard).not.toHaveBeenCalled();
  sendLink(`${own}?credentials=1`);
  await pass(0);
  expect(heard).toHaveBeenCalledWith(`${own}?credentials=1`);
});

test('a phone without a browser ends the wait', async () => {
  jest.mocked(openBrowserAsync).mockRejectedValue(new Error('No browser.'));
  expect(await openUntilReturn('https://pay.example')).toBeUndefined();
});
