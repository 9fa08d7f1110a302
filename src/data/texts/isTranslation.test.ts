import { isTranslation } from './isTranslation';

test('offers a translation of a text in another language, unless the text is blank', () => {
  expect(isTranslation('**Come in**', 'de', 'en-GB')).toBe(true);
  expect(isTranslation(' ', 'de', 'en-GB')).toBe(false);
});

test.each([
  ['en', 'en-GB'],
  ['en-GB', 'en'],
  [undefined, 'en'],
])('offers no translation of a text in the language %s to a user with the language %s', (contentLocale, locale) => {
  expect(isTranslation('**Come in**', contentLocale, locale)).toBe(false);
});
