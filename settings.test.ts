import { readBuildSettings } from './settings';

const released = {
  APP_RELEASE: '1',
  API_ADDRESS: 'https://api.example.com/',
  WEB_SOCKET_ADDRESS: 'wss://api.example.com',
  WEBSITE_ADDRESS: 'https://example.com',
  HOSTED_WEB_ADDRESS: 'https://{subdomain}.example.com',
};

test('a release needs the addresses of its platform, and no others', () => {
  expect(readBuildSettings(released)).toMatchObject({ isRelease: true, apiAddress: 'https://api.example.com' });
});

test.each([
  // What is left of #b3261e in a file where it has no quotes.
  [{ COLOR_MATERIAL_SOURCE: '' }, 'COLOR_MATERIAL_SOURCE must be a colour'],
  [{ API_ADDRESS: 'ftp://example.com' }, 'API_ADDRESS must begin with https://'],
  [{ ...released, WEBSITE_ADDRESS: '' }, 'WEBSITE_ADDRESS must be set'],
  [{ ...released, MAPS_ADDRESS: 'http://maps.example.com' }, 'MAPS_ADDRESS must begin with https://'],
  [{ GOOGLE_SERVICES_IOS: 'ios.plist' }, 'must be set together'],
])('%j is refused', (environment, reason) => {
  expect(() => readBuildSettings(environment)).toThrow(reason);
});
