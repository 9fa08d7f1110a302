import { isApiUrl, urlApi } from './addresses';

const { origin, host } = new URL(urlApi);

test.each([
  [`${urlApi}/auth/v1.0/signout`, true],
  ['/api/auth/v1.0/signout', true],
  ['../../api/auth/v1.0/signout', true],
  [`//${host.toUpperCase()}//api/auth`, true],
  [`https://${host}/files/../%61pi/auth`, true],
  [`${origin}/files/api/plan.png`, false],
  [`${origin}/apiary.png`, false],
  ['https://example.com/api/photo.png', false],
  ['data:image/png;base64,AA==', false],
  ['https://', false],
])('detects whether %s points to the API: %s', (address, isAsking) => {
  expect(isApiUrl(address)).toBe(isAsking);
});
