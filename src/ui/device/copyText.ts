import type { IntlShape } from 'react-intl';
import { alertSuccess } from '@/data/errors/errors';
import { copyToClipboard } from '@/platform/clipboard';

export async function copyText({ intl, text }: { intl: IntlShape; text: string }): Promise<void> {
  if (await copyToClipboard(text))
    alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Copied to clipboard.' }) });
}
