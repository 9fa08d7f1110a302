import { isApiUrl, urlApi } from './addresses';

const { origin, host } = new URL(urlApi);

test.each([
  `${urlApi}/auth/v1.0/signout`,
  '/api/auth/v1.0/signout',
  '../../api/auth/v1.0/signout',
  `//${host.toUpperCase()}//api/auth`,
  `https://${host}/files/../%61pi/auth`,
])('detects that the URL %s points to the API', (url) => {
  expect(isApiUrl(url)).toBe(true);
});

test.each([
  `${origin}/files/api/plan.png`,
  `${origin}/apiary.png`,
  'https://example.com/api/photo.png',
  'data:image/png;base64,AA==',
  'https://',
])('detects that the URL %s does not point to the API', (url) => {
  expect(isApiUrl(url)).toBe(false);
});
