import { findPage } from './findPage';
import { getPageLink } from './getPageLink';
import { navigateHref } from './navigateHref';
import { getDomainFromUrl, openURLEmbedded, openURLInAppOrEmbedded, prependHttp } from './openURL';
import { type PagePattern, type PathParameters, TABS } from './pages';

const mockOpener = { openInAppBrowser: jest.fn(), openExternally: jest.fn() };
jest.mock('@/platform/opener', () => ({
  openInAppBrowser: (url: string) => mockOpener.openInAppBrowser(url),
  openExternally: (url: string) => mockOpener.openExternally(url),
}));
jest.mock('@/platform/buildSettings', () => ({
  buildSettings: { associatedDomains: ['work.example', 'www.desk.example'], urlScheme: 'workspace' },
}));

beforeEach(() => jest.resetAllMocks());

test('finds the page and the parameters of each link from getPageLink, even with special characters', () => {
  const patterns = Object.values(TABS).flatMap(({ home, patterns }): PagePattern[] => [home, ...patterns]);
  for (const pattern of patterns) {
    const names = [...pattern.matchAll(/:(\w+)/g)].map(([, name]) => name as string);
    const parameters = Object.fromEntries(names.map((name, index) => [name, `100% кофе/${index}?#`]));
    expect(findPage(getPageLink(pattern, parameters as PathParameters<PagePattern>))).toMatchObject({
      page: pattern,
      parameters,
    });
  }
});

test("unknown patterns and missing parameters don't compile", () => {
  // @ts-expect-error
  getPageLink('/suite/organisations');
  // @ts-expect-error
  expect(() => getPageLink('/suite/organizations/:organizationId/rooms/:roomId', { organizationId: '5' })).toThrow();
  // @ts-expect-error
  expect(() => getPageLink('/suite/chats/:userId')).toThrow();
});

const location = '/suite/organizations/:organizationId';
test.each([
  ['/suite/organizations/5/events/9?tab=past#top', `${location}/events/:eventId`, { eventId: '9', tab: 'past' }],
  ['/suite/organizations/5/community?tab=requests&tab=users', `${location}/community`, { tab: 'users' }],
  [
    '/suite/organizations/5/desks/3?deskId=7&organizationId=',
    `${location}/desks/:deskId`,
    { deskId: '3', organizationId: '5' },
  ],
  ['/suite/organizations/5/rooms/', `${location}/rooms`, { organizationId: '5' }],
  ['/suite/organizations/5/rooms/7/extra', `${location}/rooms/:roomId`, { roomId: '7' }],
  ['/Suite/Organizations/aB/Rooms', `${location}/rooms`, { organizationId: 'aB' }],
  ['/suite/organizations/5/feed/hashtag/100%', `${location}/feed/hashtag/:hashtag`, { hashtag: '100%' }],
  ['/suite/organizations/', '/suite/organizations', {}],
])('the link %s opens the page %s', (href, page, parameters) => {
  expect(findPage(href)).toMatchObject({ page, parameters });
});

test.each(['', '/suite', '/suite/login', '/suite/organizations/5', 'suite/organizations/5/rooms', '/suite/chatsX'])(
  'passes "%s" to the fallback opener, because it is not a page',
  (href) => {
    const hrefOpenMobile = jest.fn();
    const navigate = jest.fn();
    navigateHref({
      href,
      hrefOpenMobile,
      navigation: { navigate, getParent: () => undefined, getState: () => undefined },
    });
    expect(hrefOpenMobile).toHaveBeenCalledWith(href);
    expect(navigate).not.toHaveBeenCalled();
  },
);

test.each([
  ['https://work.example/a b?q=%2F&r=é', 'openInAppBrowser', 'https://work.example/a%20b?q=%2F&r=%C3%A9'],
  ['https://files.example/x?signature=a%2Bb', 'openInAppBrowser', 'https://files.example/x?signature=a%2Bb'],
  ['http://localhost:4000/outbox', 'openExternally', 'http://localhost:4000/outbox'],
  ['tel:+49301234', 'openExternally', 'tel:+49301234'],
  ['mailto:ann@work.example', 'openExternally', 'mailto:ann@work.example'],
])('opens the URL %s with %s', async (url, opener, opened) => {
  await openURLEmbedded(url);
  expect(mockOpener[opener as keyof typeof mockOpener]).toHaveBeenCalledWith(opened);
});

test.each(['javascript:alert(1)', 'file:///etc/hosts', 'intent://x#Intent;end', '/suite/chats'])(
  'ignores the unsupported URL %s',
  async (url) => {
    await openURLInAppOrEmbedded(url);
    expect(mockOpener.openInAppBrowser).not.toHaveBeenCalled();
    expect(mockOpener.openExternally).not.toHaveBeenCalled();
  },
);

test("opens web links to the app's pages in the app, for all its hosts in any case", async () => {
  for (const host of ['www.work.example', 'Work.Example', 'www.desk.example', 'desk.example']) {
    await openURLInAppOrEmbedded(`https://${host}/suite/chats/${host}?x=1`);
    expect(mockOpener.openExternally).toHaveBeenLastCalledWith(`workspace://suite/chats/${host}?x=1`);
  }

  await openURLInAppOrEmbedded('https://other.example/suite/chats/u1');
  await openURLInAppOrEmbedded('https://work.example/prices');
  expect(mockOpener.openInAppBrowser.mock.calls).toEqual([
    ['https://other.example/suite/chats/u1'],
    ['https://work.example/prices'],
  ]);
});

test('ignores a link that no app can open', async () => {
  mockOpener.openExternally.mockRejectedValue(new Error('No app for tel:'));
  await expect(openURLEmbedded('tel:1')).resolves.toBeUndefined();
});

test('adds the scheme `http` to a URL without a scheme', () => {
  expect(prependHttp('work.example/suite')).toBe('http://work.example/suite');
  expect(prependHttp('HTTPS://work.example')).toBe('HTTPS://work.example');
  expect(prependHttp('mailto:ann@work.example')).toBe('mailto:ann@work.example');
});

test('returns the host of a URL, and ignores a user name that looks like a host', () => {
  expect(getDomainFromUrl('HTTPS://www.Work.example:80/a')).toBe('Work.example:80');
  for (const path of ['', '?@work.example', '#@work.example', '\\@work.example'])
    expect(getDomainFromUrl(`https://work.example@evil.example${path}`)).toBe('evil.example');
});
