import type { IntlShape } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { ask } from '@/platform/dialogs';

/** For what turns out while something is being sent. Whoever says no ends it, and hears nothing more of it. */
export async function askToGoOn(intl: IntlShape, question: { title: string; text: string }): Promise<void> {
  const buttonNoLabel = intl.formatMessage({ defaultMessage: 'Cancel' });
  const buttonYesLabel = intl.formatMessage({ defaultMessage: 'OK' });
  if (!(await ask({ ...question, buttonNoLabel, buttonYesLabel }))) throw new SilentError();
}
