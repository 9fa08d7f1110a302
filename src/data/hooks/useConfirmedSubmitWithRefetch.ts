import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { type ConfirmationTexts, confirmOrThrow } from '@/data/forms/confirmOrThrow';
import { useConfirmedSubmit } from './useConfirmedSubmit';
import { useIsMounted } from './useIsMounted';

interface ConfirmedSubmitWithRefetchOptions<Item, Result> {
  /** Describes the consequences for the record in its current state. */
  getConfirmation: (item: Item) => ConfirmationTexts;
  /** Refetches the record. */
  refetch: (item: Item) => Promise<Item>;
  submit: (item: Item) => Promise<Result>;
  onSuccess?: (result: Result) => void;
}

/**
 * Like `useConfirmedSubmit`, for a record that may have changed since the page has loaded. Refetches it after the user has
 * confirmed, and asks again if the question has changed. Fails instead if the user has left the page.
 */
export function useConfirmedSubmitWithRefetch<Item, Result>({
  getConfirmation,
  refetch,
  submit,
  onSuccess,
}: ConfirmedSubmitWithRefetchOptions<Item, Result>) {
  const intl = useIntl();
  const isMounted = useIsMounted();
  const confirmedText = useRef('');
  const ask = (item: Item) => {
    const asked = getConfirmation(item);
    confirmedText.current = asked.text;
    return asked;
  };
  const workInformed = async (item: Item) => {
    const latest = getConfirmation(await refetch(item));
    if (latest.text !== confirmedText.current) {
      // The question must not appear on another page.
      if (!isMounted.current) throw getErrorWithFields({ type: EXCEPTION_CHANGED_MEANWHILE });
      await confirmOrThrow(intl, latest);
    }
    return submit(item);
  };
  return useConfirmedSubmit(ask, workInformed, onSuccess);
}
