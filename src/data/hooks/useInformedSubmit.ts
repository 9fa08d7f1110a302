import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { askToGoOn } from '@/data/helpers/askToGoOn';
import { type Question, useConfirmedSubmit } from './useConfirmedSubmit';

interface InformedSubmitOptions<Item, Result> {
  /** Tells what becomes of a record, as it is now. */
  question: (item: Item) => Question;
  /** Fetches the record anew. */
  read: (item: Item) => Promise<Item>;
  work: (item: Item) => Promise<Result>;
  onSuccess?: (result: Result) => void;
}

/**
 * The same as `useConfirmedSubmit` where the question tells something of a record that may have changed since it was
 * shown. Where it says something else by then, it is asked again.
 */
export function useInformedSubmit<Item, Result>({
  question,
  read,
  work,
  onSuccess,
}: InformedSubmitOptions<Item, Result>) {
  const intl = useIntl();
  const told = useRef('');
  const ask = (item: Item) => {
    const asked = question(item);
    told.current = asked.text;
    return asked;
  };
  const workInformed = async (item: Item) => {
    const latest = question(await read(item));
    if (latest.text !== told.current) await askToGoOn(intl, latest);
    return work(item);
  };
  return useConfirmedSubmit(ask, workInformed, onSuccess);
}
