import type { IntlShape, MessageDescriptor } from 'react-intl';
import { loadFormatter as loadAppFormatter } from '@/i18n/formatter';
import { deriveMessageId } from '../scripts/deriveMessageId';

/**
 * Writes texts in a reader's language as the app does, for the files that they download. The server runs as it is
 * written: nothing has given its texts their ids before.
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
