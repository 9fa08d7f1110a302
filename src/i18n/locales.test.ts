import { chooseLocale, getAvailableLanguages } from './locales';

test.each([
  [['en-US'], 'en'],
  [['en-GB'], 'en-GB'],
  [['pt-BR', 'de-DE'], 'pt'],
  [['fr-CA', 'en-GB'], 'fr'],
  [['zh-Hans-CN', 'uk-UA'], 'uk'],
  [['kok-IN'], 'en'],
  [[], 'en'],
])('for the preferred languages %j, selects the locale "%s"', (preferred, locale) => {
  expect(chooseLocale(preferred)).toBe(locale);
});

test("falls back to English if the app doesn't support the stored locale", () => {
  expect(['ko', 'en-gb', undefined].map(getAvailableLanguages)).toEqual(['ko', 'en', 'en']);
});
