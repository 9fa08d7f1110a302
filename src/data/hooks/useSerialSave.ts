import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { alertFailure } from '@/data/helpers/errors';

/**
 * For values that are saved without a button. One save runs at a time; of the values that come meanwhile only the latest
 * is saved after it. All of that goes on when the page is left, and a failure shows as an alert.
 */
export function useSerialSave<Value>(save: (value: Value) => Promise<unknown>): (value: Value) => Promise<void> {
  const intl = useIntl();
  const latestSave = useRef(save);
  const queue = useRef<{ isSaving: boolean; next?: { value: Value } }>({ isSaving: false });

  useEffect(() => {
    latestSave.current = save;
  }, [save]);

  const saveNext = async () => {
    const { next } = queue.current;
    queue.current = { isSaving: next !== undefined };
    if (!next) return;
    try {
      await latestSave.current(next.value);
    } catch (error) {
      alertFailure(error, intl);
    }
    await saveNext();
  };

  return async (value) => {
    queue.current.next = { value };
    if (!queue.current.isSaving) await saveNext();
  };
}
