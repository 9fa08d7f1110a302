import { getISO6391 } from '@/i18n/locales';
import { renderMarkdownToString } from './markdown/renderMarkdownToString';
import { isStringTrimmedEmpty } from './texts';

/** Whether a translation is offered: the text is in another language than the reader's, and there is a text at all. */
export function isTranslation(description: string | undefined, contentLocale: string | undefined, locale: string) {
  const language = getISO6391(locale);
  if (!contentLocale || !language || getISO6391(contentLocale) === language) return false;
  return !isStringTrimmedEmpty(renderMarkdownToString({ markdown: description ?? '' }));
}
