import type { IntlShape } from 'react-intl';
import { isOutcomeUnknown } from '@/data/api/apiError';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import { showConfirmation } from '@/platform/dialogs';
import { getAlertErrorOptions } from './errors';

/**
 * Sends what exists nowhere else, such as a photo that was just taken, or what has no button of its own. When the
 * connection is lost, it asks whether to try again, until it is sent or given up. What the server refuses stays refused.
 */
export async function sendWithRetry<Result>(intl: IntlShape, send: () => Promise<Result>): Promise<Result> {
  try {
    return await send();
  } catch (error) {
    if (!isOutcomeUnknown(error)) throw error;
    if (!(await askToRetry(intl, error))) {
      // It may have arrived all the same.
      refetchPages();
      throw new SilentError();
    }
    return sendWithRetry(intl, send);
  }
}

const askToRetry = (intl: IntlShape, error: unknown) =>
  showConfirmation({
    title: '',
    ...getAlertErrorOptions(error, intl),
    buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
    buttonYesLabel: intl.formatMessage({ defaultMessage: 'Retry' }),
  });
