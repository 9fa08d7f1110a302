import {
  createIntl,
  type FormatNumberOptions,
  type IntlShape,
  type MessageDescriptor,
  type PrimitiveType,
} from 'react-intl';
import { intlPolyfill } from '@/platform/intl';
import { chooseLocale, getLocaleDefault, type Locale } from './locales';
import { type Translations, translationLoaders } from './translations';

/** Loads texts and formats for the first supported locale of a user. Falls back to English after an error. */
export async function loadFormatter(preferredTags: string[]): Promise<IntlShape> {
  const locale = chooseLocale(preferredTags);
  try {
    const [catalog] = await Promise.all([translationLoaders[locale]?.(), intlPolyfill(locale)]);
    return createFormatter(locale, catalog?.default);
  } catch {
    return createFormatter(getLocaleDefault());
  }
}

/** In Ukrainian, prices would be shown as "22,00 EUR" instead of "22,00 €". */
const numberFormats: { [Tag in Locale]?: FormatNumberOptions } = { uk: { currencyDisplay: 'narrowSymbol' } };

function createFormatter(locale: Locale, catalog: Translations = {}): IntlShape {
  const messages: Record<string, MessageDescriptor['defaultMessage']> = Object.fromEntries(
    Object.entries(catalog).map(([id, text]) => [id, parseMessage(text)]),
  );
  // Prevents errors for missing translations.
  const intl = createIntl({ locale, defaultLocale: locale, messages: messages as IntlShape['messages'] });
  const formatMessage = (message: MessageDescriptor, values?: Record<string, PrimitiveType>) => {
    // Use the English text of the code as a fallback.
    messages[String(message.id)] ??= message.defaultMessage;
    const text = intl.formatMessage(message, values);
    return typeof text === 'string' ? removeDoubleFullStop(text) : text;
  };
  const formatNumber: IntlShape['formatNumber'] = (value, options) =>
    intl.formatNumber(value, { ...numberFormats[locale], ...options });
  return { ...intl, formatNumber, formatMessage: formatMessage as IntlShape['formatMessage'] };
}

/** Removes a double full stop after an abbreviation at the end, as in Russian dates: "5 мая 2026 г." */
const removeDoubleFullStop = (text: string) => text.replace(/([^.])\.\.(?=\s|$)/g, '$1.');

/**
 * Parses a message such as "{planTitle} Subscription" into literals and arguments. Apostrophes have no special meaning.
 */
function parseMessage(text: string) {
  return text
    .split(/\{(\w+)\}/)
    .map((value, index) => ({ type: index % 2, value }))
    .filter(({ type, value }) => type || value);
}
