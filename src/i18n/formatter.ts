import {
  createIntl,
  type FormatNumberOptions,
  type IntlShape,
  type MessageDescriptor,
  type PrimitiveType,
} from 'react-intl';
import { intlPolyfill } from '@/platform/intl';
import { type Catalog, catalogs } from './catalogs';
import { chooseLocale, getLocaleDefault, type Locale } from './locales';

/** The formatter of texts, dates and numbers for somebody with these preferred locales; English if that fails. */
export async function loadFormatter(preferredTags: string[]): Promise<IntlShape> {
  const locale = chooseLocale(preferredTags);
  try {
    const [catalog] = await Promise.all([catalogs[locale]?.(), intlPolyfill(locale)]);
    return createFormatter(locale, catalog?.default);
  } catch {
    return createFormatter(getLocaleDefault());
  }
}

/** Ukrainian would write "22,00 EUR" where everybody reads "22,00 €". */
const numberFormats: { [Tag in Locale]?: FormatNumberOptions } = { uk: { currencyDisplay: 'narrowSymbol' } };

function createFormatter(locale: Locale, catalog: Catalog = {}): IntlShape {
  const messages: Record<string, MessageDescriptor['defaultMessage']> = Object.fromEntries(
    Object.entries(catalog).map(([id, text]) => [id, splitMessage(text)]),
  );
  // With another default locale, every text that has no translation would count as an error.
  const intl = createIntl({ locale, defaultLocale: locale, messages: messages as IntlShape['messages'] });
  const formatMessage = (message: MessageDescriptor, values?: Record<string, PrimitiveType>) => {
    // An English text stands in the code. Among the messages, one without arguments needs no formatter of its own.
    messages[String(message.id)] ??= message.defaultMessage;
    const text = intl.formatMessage(message, values);
    return typeof text === 'string' ? endOnce(text) : text;
  };
  const formatNumber: IntlShape['formatNumber'] = (value, options) =>
    intl.formatNumber(value, { ...numberFormats[locale], ...options });
  return { ...intl, formatNumber, formatMessage: formatMessage as IntlShape['formatMessage'] };
}

/** What stands last may end in an abbreviation, as Russian dates do: "5 мая 2026 г." Its stop ends the sentence too. */
const endOnce = (text: string) => text.replace(/([^.])\.\.(?=\s|$)/g, '$1.');

/** Cuts "{planTitle} Subscription" into literal parts and arguments. An apostrophe is a letter like any other. */
function splitMessage(text: string) {
  return text
    .split(/\{(\w+)\}/)
    .map((value, index) => ({ type: index % 2, value }))
    .filter(({ type, value }) => type || value);
}
