import { readBuildSettings } from './buildSettings';

const released = {
  APP_RELEASE: '1',
  NETWORK_ID: 'kontor',
  APP_NAME: 'Kontor',
  APP_ID: 'com.example.kontor',
  URL_SCHEME: 'kontor',
  API_ADDRESS: 'https://api.example.com/',
  WEB_SOCKET_ADDRESS: 'wss://api.example.com',
  WEBSITE_ADDRESS: 'https://example.com',
  HOSTED_WEB_ADDRESS: 'https://{subdomain}.example.com',
};

test("release builds require the operator's own names and addresses", () => {
  expect(readBuildSettings(released)).toMatchObject({ isRelease: true, apiAddress: 'https://api.example.com' });
  const { APP_ID, WEBSITE_ADDRESS, ...rest } = released;
  expect(() => readBuildSettings({ ...rest, NETWORK_ID: ' ' })).toThrow(
    'A release build requires NETWORK_ID, APP_ID, WEBSITE_ADDRESS.',
  );
  const pushes = { GOOGLE_SERVICES_ANDROID: 'android.json', GOOGLE_SERVICES_IOS: 'ios.plist' };
  expect(() => readBuildSettings({ ...released, ...pushes })).toThrow('A release build requires NOTIFICATION_ICON.');
});

test.each([
  [{ API_ADDRESS: 'https://api.example.com/api/' }, { apiAddress: 'https://api.example.com' }],
  [{ API_ADDRESS: 'http://192.168.0.5:4800' }, { apiAddress: 'http://192.168.0.5:4800' }],
  [{ COLOR_MATERIAL_SOURCE: '#b3261e' }, { colorHumanAccent: '#b3261e' }],
  [{ COLOR_MATERIAL_SOURCE: '#b3261e', COLOR_HUMAN_ACCENT: '#000000' }, { colorHumanAccent: '#000000' }],
  [
    { ASSOCIATED_DOMAINS: 'work.example.com, Www.Example.org,' },
    { associatedDomains: ['work.example.com', 'www.example.org'] },
  ],
  [{ BUILD_NUMBER: '2026122501' }, { buildNumber: 2026122501 }],
])('reads the environment variables %j as the settings %j', (environment, settings) => {
  expect(readBuildSettings(environment)).toMatchObject(settings);
});

test.each([
  // An unquoted #b3261e in a `.env` file is a comment, so the value is empty.
  [{ COLOR_MATERIAL_SOURCE: '' }, 'COLOR_MATERIAL_SOURCE must look like "#1a73e8", in quotes, not "".'],
  [{ API_ADDRESS: 'ftp://example.com' }, 'API_ADDRESS must begin with https://'],
  [{ API_ADDRESS: 'https:/api.example.com' }, 'API_ADDRESS must begin with https://'],
  [{ HOSTED_WEB_ADDRESS: 'https://.example.com' }, 'HOSTED_WEB_ADDRESS needs a valid host name'],
  [{ ...released, MAPS_ADDRESS: 'http://maps.example.com' }, 'MAPS_ADDRESS must begin with https://'],
  [{ GOOGLE_SERVICES_IOS: 'ios.plist' }, 'must be set together'],
  [{ BUILD_NUMBER: '2.1.7' }, 'BUILD_NUMBER must look like 42, not "2.1.7".'],
  [{ BUILD_NUMBER: '20261225121500' }, 'BUILD_NUMBER must look like 42'],
  [{ APP_VERSION: 'v2.1' }, 'APP_VERSION must look like 2.1.7, not "v2.1".'],
  [{ APP_ID: 'com.example.my-work' }, 'APP_ID must look like com.example.work'],
  [{ URL_SCHEME: 'kontor://' }, 'URL_SCHEME must look like work, not "kontor://".'],
  [
    { ASSOCIATED_DOMAINS: 'app.y,https://app.x' },
    'ASSOCIATED_DOMAINS must look like work.example.com, not "https://app.x".',
  ],
  [{ ASSOCIATED_DOMAINS: '*.example.org' }, 'ASSOCIATED_DOMAINS must look like work.example.com'],
])('rejects the invalid environment variables %j', (environment, reason) => {
  expect(() => readBuildSettings(environment)).toThrow(reason);
});
