import { useIntl } from 'react-intl';
import { askToConfirm, type ConfirmationTexts } from '@/data/forms/confirmToContinue';
import { type SubmitState, useSubmit } from './useSubmit';

/**
 * Like `useSubmit`, but asks the user to confirm first. The question may depend on the arguments. If it is undefined,
 * `work` runs at once.
 */
export function useConfirmedSubmit<Args extends unknown[], Result>(
  question: ConfirmationTexts | ((...args: Args) => ConfirmationTexts | undefined),
  work: (...args: Args) => Promise<Result>,
  onSuccess?: (result: Result) => void,
): SubmitState<Args> {
  const intl = useIntl();
  const { submit, isSubmitting } = useSubmit(work, { onSuccess });

  const { submit: confirm } = useSubmit(async (...args: Args) => {
    const asked = typeof question === 'function' ? question(...args) : question;
    if (!asked || (await askToConfirm(intl, asked))) submit(...args);
  });
  return { submit: confirm, isSubmitting };
}
