import { getNextImage } from './getNextImage';

test.each([
  ['https://files.example.com/desk.jpg', 'https://files.example.com/desk.jpg'],
  ['https://files.example.com/a b.jpg?key=1&sign=%2B+#x', undefined],
])('passes the complete URL %s to the image server', (url, value) => {
  const copy = getNextImage(url, { domain: 'https://example.com', w: 400 }) ?? '';
  expect(new URL(copy).searchParams.get('url')).toBe(url);
  if (value) expect(copy).toBe(`https://example.com/_next/image?url=${value}&w=400&q=75`);
});

test('returns a missing URL or a data URL unchanged', () => {
  const options = { domain: 'https://example.com', w: 400 };
  expect([undefined, 'data:image/png;base64,AA=='].map((url) => getNextImage(url, options))).toEqual([
    undefined,
    'data:image/png;base64,AA==',
  ]);
});
