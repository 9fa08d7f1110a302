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

const localesWithNativeName: readonly { key: Locale; nativeName: string }[] = [
  { key: 'de', nativeName: 'Deutsch' },
  { key: 'en', nativeName: 'English' },
  { key: 'en-GB', nativeName: 'English (UK)' },
  { key: 'es', nativeName: 'Español' },
  { key: 'fr', nativeName: 'Français' },
  { key: 'pt', nativeName: 'Português' },
  { key: 'kk', nativeName: 'Қазақша' },
  { key: 'ru', nativeName: 'Русский' },
  { key: 'uk', nativeName: 'Українська' },
  { key: 'ko', nativeName: '한국어' },
];

/** The locales as people pick them from a list. */
export const getLocalesWithNativeName = () => localesWithNativeName;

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
