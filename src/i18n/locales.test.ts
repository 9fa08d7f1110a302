import { chooseLocale, getAvailableLanguages } from './locales';

test.each([
  [['en-US'], 'en'],
  [['en-GB'], 'en-GB'],
  [['pt-BR', 'de-DE'], 'pt'],
  [['fr-CA', 'en-GB'], 'fr'],
  [['zh-Hans-CN', 'uk-UA'], 'uk'],
  [['kok-IN'], 'en'],
  [[], 'en'],
])('somebody who prefers %j reads "%s"', (preferred, locale) => {
  expect(chooseLocale(preferred)).toBe(locale);
});

test('a stored locale that the app lacks becomes English', () => {
  expect(['ko', 'en-gb', undefined].map(getAvailableLanguages)).toEqual(['ko', 'en', 'en']);
});
