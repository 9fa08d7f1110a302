import { useIntl } from 'react-intl';
import { ask } from '@/platform/dialogs';
import { type Submit, useSubmit } from './useSubmit';

export interface Question {
  title: string;
  text: string;
}

/**
 * The same as `useSubmit` for what can't be taken back: it asks first. The question may depend on what is sent; where
 * there is none, nobody is asked.
 */
export function useConfirmedSubmit<Args extends unknown[], Result>(
  question: Question | ((...args: Args) => Question | undefined),
  work: (...args: Args) => Promise<Result>,
  onSuccess?: (result: Result) => void,
): Omit<Submit<Args>, 'submit'> & { submit: (...args: Args) => void } {
  const intl = useIntl();
  const { submit, isSubmitting } = useSubmit(work, { onSuccess });

  const confirm = async (...args: Args) => {
    const asked = typeof question === 'function' ? question(...args) : question;
    const isSure =
      !asked ||
      (await ask({
        ...asked,
        buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
        buttonYesLabel: intl.formatMessage({ defaultMessage: 'OK' }),
        canBeLeft: true,
      }));
    if (isSure) submit(...args);
  };
  return { submit: confirm, isSubmitting };
}
