/** The locales in which the app shows itself, by the names that their own speakers know. */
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

/** Whose texts are translated: the English ones stand in the code. */
export type TranslatedLocale = Exclude<Locale, 'en' | 'en-GB'>;

/** The locales as people pick them from a list. */
export const getLocalesWithNativeName = () => locales.map((key) => ({ key, nativeName: nativeNames[key] }));

export const getLocaleDefault = (): Locale => 'en';

/** "en" of "en-GB". */
export const getISO6391 = (tag: string) => tag.slice(0, 2);

export function isLocaleAvailable(tag: string | undefined): tag is Locale {
  return locales.some((locale) => locale === tag);
}

export function getAvailableLanguages(tag: string | undefined): Locale {
  return isLocaleAvailable(tag) ? tag : getLocaleDefault();
}

/** The first of somebody's preferred locales that the app has, be it only the language. */
export function chooseLocale(preferredTags: string[]): Locale {
  return getAvailableLanguages(preferredTags.flatMap((tag) => [tag, tag.split('-')[0]]).find(isLocaleAvailable));
}
