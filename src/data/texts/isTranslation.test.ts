import { isTranslation } from './isTranslation';

test.each([
  ['de', 'en-GB', true],
  ['en', 'en-GB', false],
  ['en-GB', 'en', false],
  [undefined, 'en', false],
])('offers a translation of a text in %s to a user with the language %s: %s', (contentLocale, locale, isOffered) => {
  expect(isTranslation('**Come in**', contentLocale, locale)).toBe(isOffered);
  expect(isTranslation(' ', contentLocale, locale)).toBe(false);
});
