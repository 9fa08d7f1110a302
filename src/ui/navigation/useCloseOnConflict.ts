import { type ApiError, isNotFoundError } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import { useCloseScreen } from './useCloseScreen';

/**
 * Returns an error handler for modal screens that show a record as it was when they opened. Closes the screen if the
 * record has changed or is gone, because the page below shows the latest version. Rethrows all errors.
 */
export function useCloseOnConflict(): (error: unknown) => never {
  const close = useCloseScreen();
  return (error) => {
    if ((error as ApiError).type === EXCEPTION_CHANGED_MEANWHILE || isNotFoundError(error)) close();
    throw error;
  };
}
