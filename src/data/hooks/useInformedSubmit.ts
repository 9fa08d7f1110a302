import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { askToGoOn, type Question } from '@/data/helpers/askToGoOn';
import { useConfirmedSubmit } from './useConfirmedSubmit';
import { useIsMounted } from './useIsMounted';

interface InformedSubmitOptions<Item, Result> {
  /** Describes the consequences for the record in its current state. */
  question: (item: Item) => Question;
  /** Refetches the record. */
  read: (item: Item) => Promise<Item>;
  work: (item: Item) => Promise<Result>;
  onSuccess?: (result: Result) => void;
}

/**
 * Like `useConfirmedSubmit`, for a record that may have changed since the page has loaded. Refetches it after the user has
 * confirmed, and asks again if the question has changed. Fails instead if the user has left the page.
 */
export function useInformedSubmit<Item, Result>({
  question,
  read,
  work,
  onSuccess,
}: InformedSubmitOptions<Item, Result>) {
  const intl = useIntl();
  const isMounted = useIsMounted();
  const confirmedText = useRef('');
  const ask = (item: Item) => {
    const asked = question(item);
    confirmedText.current = asked.text;
    return asked;
  };
  const workInformed = async (item: Item) => {
    const latest = question(await read(item));
    if (latest.text !== confirmedText.current) {
      // The question must not appear on another page.
      if (!isMounted.current) throw getErrorWithFields({ type: EXCEPTION_CHANGED_MEANWHILE });
      await askToGoOn(intl, latest);
    }
    return work(item);
  };
  return useConfirmedSubmit(ask, workInformed, onSuccess);
}
