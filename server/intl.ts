import type { IntlShape, MessageDescriptor } from 'react-intl';
import { loadFormatter as loadAppFormatter } from '@/i18n/formatter';
import { deriveMessageId } from '../scripts/deriveMessageId';

/**
 * Formats texts in the language of the recipient, for generated files and emails. Derives the message ids at runtime:
 * the app gets them from a Babel plugin, but the server runs without Babel.
 */
export async function loadIntl(locale: string | undefined): Promise<IntlShape> {
  const { formatMessage: write, ...intl } = await loadAppFormatter(locale ? [locale] : []);
  const ids = new Map<unknown, string>();
  const formatMessage = (message: MessageDescriptor, values?: Record<string, string>) => {
    const { id, defaultMessage } = message;
    if (!id && !ids.has(defaultMessage)) ids.set(defaultMessage, deriveMessageId(String(defaultMessage)));
    return write({ ...message, id: id ?? ids.get(defaultMessage) }, values);
  };
  return { ...intl, formatMessage: formatMessage as IntlShape['formatMessage'] };
}
