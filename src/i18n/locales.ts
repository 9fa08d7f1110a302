/** The app's languages with their native names. */
const nativeNames = {
  de: 'Deutsch',
  en: 'English',
  'en-GB': 'English (UK)',
  es: 'Español',
  fr: 'Français',
  pt: 'Português',
  kk: 'Қазақша',
  ru: 'Русский',
  uk: 'Українська',
  ko: '한국어',
};

export type Locale = keyof typeof nativeNames;

export const locales = Object.keys(nativeNames) as Locale[];

/** Languages with translation files. The English texts are in the code. */
export type TranslatedLocale = Exclude<Locale, 'en' | 'en-GB'>;

/** Languages for select fields. */
export const getLocalesWithNativeName = () => locales.map((key) => ({ key, nativeName: nativeNames[key] }));

export const getLocaleDefault = (): Locale => 'en';

/** Returns the language of a tag, such as "en" for "en-GB". */
export const getISO6391 = (tag: string) => tag.slice(0, 2);

export function isLocaleAvailable(tag: string | undefined): tag is Locale {
  return locales.some((locale) => locale === tag);
}

export function getAvailableLanguages(tag: string | undefined): Locale {
  return isLocaleAvailable(tag) ? tag : getLocaleDefault();
}

/** Returns the first preferred locale that the app supports, or its language without the region. */
export function chooseLocale(preferredTags: string[]): Locale {
  return getAvailableLanguages(preferredTags.flatMap((tag) => [tag, tag.split('-')[0]]).find(isLocaleAvailable));
}
