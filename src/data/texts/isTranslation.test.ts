import { isTranslation } from './isTranslation';

test.each([
  ['de', 'en-GB', true],
  ['en', 'en-GB', false],
  ['en-GB', 'en', false],
  [undefined, 'en', false],
])('a text in %s is offered to a reader of %s in translation: %s', (contentLocale, locale, isOffered) => {
  expect(isTranslation('**Come in**', contentLocale, locale)).toBe(isOffered);
  expect(isTranslation(' ', contentLocale, locale)).toBe(false);
});
