import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type ApiError, isRefusal } from '@/data/api/apiError';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import { useIsMounted } from './useIsMounted';

export interface Submit<Args extends unknown[]> {
  /** Runs the work, unless it is still running. */
  submit: (...args: Args) => Promise<void>;
  isSubmitting: boolean;
}

interface SubmitOptions<Result> {
  onSuccess?: (result: Result) => void;
  /** Takes a failure, which would show as an alert otherwise, and does once the screen is gone. */
  onFailure?: (error: unknown) => void;
  /** Takes only what the server has found wrong in what it was sent; that may be right after any other failure. */
  onRefusal?: (error: ApiError) => void;
}

/**
 * Sends something at the user's wish. Further taps are ignored until it ended, and the options are called only while the
 * screen is still there to hear of it.
 */
export function useSubmit<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
  { onSuccess, onFailure, onRefusal }: SubmitOptions<Result> = {},
): Submit<Args> {
  const intl = useIntl();
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isRunning = useRef(false);
  const isMounted = useIsMounted();

  const succeed = (result: Result) => {
    if (isMounted.current) onSuccess?.(result);
  };

  const fail = (error: unknown) => {
    if (error instanceof SilentError) return;
    refetchPages();
    if (onRefusal && isRefusal(error)) {
      if (isMounted.current) onRefusal(error);
    } else if (onFailure && isMounted.current) onFailure(error);
    else alertError(getAlertErrorOptions(error, intl));
  };

  const submit = async (...args: Args) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSubmitting(true);
    try {
      succeed(await work(...args));
    } catch (error) {
      fail(error);
    }
    isRunning.current = false;
    setIsSubmitting(false);
  };

  return { submit, isSubmitting };
}
