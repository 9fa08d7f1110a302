import type { IntlShape } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { showConfirmation } from '@/platform/dialogs';

export interface ConfirmationTexts {
  title: string;
  /** Name of the person or record that the question is about. */
  subject?: string;
  text: string;
}

export const askToConfirm = (intl: IntlShape, { title, subject, text }: ConfirmationTexts): Promise<boolean> =>
  showConfirmation({
    title,
    text: subject ? `${subject}\n\n${text}` : text,
    buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
    buttonYesLabel: intl.formatMessage({ defaultMessage: 'OK' }),
    canBeLeft: true,
  });

/** Asks the user to confirm while a form is being submitted. Throws a `SilentError` if they cancel. */
export async function confirmOrThrow(intl: IntlShape, texts: ConfirmationTexts): Promise<void> {
  if (!(await askToConfirm(intl, texts))) throw new SilentError();
}
