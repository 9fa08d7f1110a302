import type { IntlShape } from 'react-intl';
import { isOutcomeUnknown } from '@/data/api/apiError';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import { showConfirmation } from '@/platform/dialogs';
import { getAlertErrorOptions } from './errors';

/**
 * Sends something that the user can't easily send again, such as a photo that they have just taken. If the connection
 * fails, asks whether to retry, until the request succeeds or the user cancels. Doesn't retry after an error response.
 */
export async function sendWithRetry<Result>(intl: IntlShape, send: () => Promise<Result>): Promise<Result> {
  try {
    return await send();
  } catch (error) {
    if (!isOutcomeUnknown(error)) throw error;
    if (!(await confirmRetry(intl, error))) {
      // The server may have received the request although there was no response.
      refetchPages();
      throw new SilentError();
    }
    return sendWithRetry(intl, send);
  }
}

const confirmRetry = (intl: IntlShape, error: unknown) =>
  showConfirmation({
    title: '',
    ...getAlertErrorOptions(error, intl),
    buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
    buttonYesLabel: intl.formatMessage({ defaultMessage: 'Retry' }),
  });
