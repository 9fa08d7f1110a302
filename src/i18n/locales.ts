/** The locales in which the app shows itself. */
export const LocaleKeys = {
  DE: 'de',
  EN: 'en',
  EN_GB: 'en-GB',
  ES: 'es',
  FR: 'fr',
  KK: 'kk',
  KO: 'ko',
  PT: 'pt',
  RU: 'ru',
  UK: 'uk',
} as const;

export type Locale = (typeof LocaleKeys)[keyof typeof LocaleKeys];

/** Whose texts are translated: the English ones stand in the code. */
export type TranslatedLocale = Exclude<Locale, 'en' | 'en-GB'>;

const nativeNames: Record<Locale, string> = {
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

/** The locales as people pick them from a list. */
export const getLocalesWithNativeName = () =>
  (Object.keys(nativeNames) as Locale[]).map((key) => ({ key, nativeName: nativeNames[key] }));

export const getLocaleDefault = (): Locale => LocaleKeys.EN;

/** "en" of "en-GB". */
export const getISO6391 = (tag: string) => tag.slice(0, 2);

export function isLocaleAvailable(tag: string | undefined): tag is Locale {
  return Object.values<string | undefined>(LocaleKeys).includes(tag);
}

export function getAvailableLanguages(tag: string | undefined): Locale {
  return isLocaleAvailable(tag) ? tag : getLocaleDefault();
}

/** The first of somebody's preferred locales that the app has, be it only the language. */
export function chooseLocale(preferredTags: string[]): Locale {
  return getAvailableLanguages(preferredTags.flatMap((tag) => [tag, tag.split('-')[0]]).find(isLocaleAvailable));
}
