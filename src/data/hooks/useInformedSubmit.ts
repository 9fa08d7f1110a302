import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { askToGoOn, type Question } from '@/data/helpers/askToGoOn';
import { readForQuestion } from '@/data/helpers/readForQuestion';
import { useConfirmedSubmit } from './useConfirmedSubmit';

interface InformedSubmitOptions<Item extends object, Result> {
  /** Describes the consequences for the record in its current state. */
  question: (item: Item) => Question;
  /** Refetches the record. */
  read: (item: Item) => Promise<Item>;
  work: (item: Item) => Promise<Result>;
  onSuccess?: (result: Result) => void;
}

/**
 * Like `useConfirmedSubmit`, for a record that may have changed since the page has loaded. Refetches it after the user has
 * confirmed, and asks again if the question has changed.
 */
export function useInformedSubmit<Item extends object, Result>({
  question,
  read,
  work,
  onSuccess,
}: InformedSubmitOptions<Item, Result>) {
  const intl = useIntl();
  const confirmedText = useRef('');
  const ask = (item: Item) => {
    const asked = question(item);
    confirmedText.current = asked.text;
    return asked;
  };
  const workInformed = async (item: Item) => {
    const latest = question(await readForQuestion(read(item)));
    if (latest.text !== confirmedText.current) await askToGoOn(intl, latest);
    return work(item);
  };
  return useConfirmedSubmit(ask, workInformed, onSuccess);
}
