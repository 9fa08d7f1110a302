import { useIntl } from 'react-intl';
import { askToConfirm, type ConfirmationTexts } from '@/data/forms/confirmOrThrow';
import { type SubmitState, useSubmit } from './useSubmit';

/**
 * Like `useSubmit`, but asks the user to confirm first. The question may depend on the arguments. If it is undefined,
 * `work` runs at once.
 */
export function useConfirmedSubmit<Args extends unknown[], Result>(
  confirmation: ConfirmationTexts | ((...args: Args) => ConfirmationTexts | undefined),
  work: (...args: Args) => Promise<Result>,
  onSuccess?: (result: Result) => void,
): SubmitState<Args> {
  const intl = useIntl();
  const { submit, ...progress } = useSubmit(work, { onSuccess });

  const { submit: confirm } = useSubmit(async (...args: Args) => {
    const texts = typeof confirmation === 'function' ? confirmation(...args) : confirmation;
    if (!texts || (await askToConfirm(intl, texts))) submit(...args);
  });
  return { submit: confirm, ...progress };
}
