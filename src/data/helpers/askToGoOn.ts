import type { IntlShape } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { showConfirmation } from '@/platform/dialogs';

/** For what turns out while something is being sent. Whoever says no ends it, and hears nothing more of it. */
export const askToGoOn = (intl: IntlShape, question: { title: string; text: string }) =>
  new Promise<void>((resolve, reject) => {
    showConfirmation({
      ...question,
      buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
      buttonYesLabel: intl.formatMessage({ defaultMessage: 'OK' }),
      onButtonNoPress: () => reject(new SilentError()),
      onButtonYesPress: resolve,
    });
  });
