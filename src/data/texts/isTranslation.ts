import { getISO6391 } from '@/i18n/locales';
import { renderMarkdownToString } from './markdown/renderMarkdownToString';
import { isStringTrimmedEmpty } from './texts';

/** Whether to offer a translation: the text isn't empty, and is in another language than the user's. */
export function isTranslation(description: string | undefined, contentLocale: string | undefined, locale: string) {
  const language = getISO6391(locale);
  if (!contentLocale || !language || getISO6391(contentLocale) === language) return false;
  return !isStringTrimmedEmpty(renderMarkdownToString({ markdown: description ?? '' }));
}
