import { type ApiError, isNotFoundError } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { useCloseScreen } from './useCloseScreen';

/**
 * For the failures of a dialog that shows a record as it was when it opened: where that is different or gone by now, the
 * page below shows it.
 */
export function useCloseOnConflict(): (error: unknown) => never {
  const close = useCloseScreen();
  return (error) => {
    if ((error as ApiError).type === EXCEPTION_CHANGED_MEANWHILE || isNotFoundError(error)) close();
    throw error;
  };
}
