import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type ApiError, isInputRejected } from '@/data/api/apiError';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { useIsMounted } from './useIsMounted';

export interface SubmitState<Args extends unknown[]> {
  /** Runs the work. Ignores a tap that repeats the latest one while that is in progress. */
  submit: (...args: Args) => Promise<void>;
  isSubmitting: boolean;
  /** Arguments of the latest call in progress, for example to show a spinner in the row that the user has tapped. */
  running: Args | undefined;
}

interface SubmitOptions<Result> {
  onSuccess?: (result: Result) => void;
  /** Called instead of showing an alert. If the screen has unmounted, there is an alert nevertheless. */
  onFailure?: (error: unknown) => void;
  /** Called instead of showing an alert if the server has rejected the input, such as a wrong code. */
  onInputRejected?: (error: ApiError) => void;
}

/**
 * Whether an argument is the press event that buttons pass. It is different for each tap, so ignore it when comparing
 * two taps.
 */
const isPressEvent = (arg: unknown) => typeof arg === 'object' && arg !== null && 'nativeEvent' in arg;

/**
 * Runs `work` when the user taps a button, and shows an alert if it fails. If the user has left the screen by then, the
 * alert has the title of that screen, such as "Edit Plan".
 *
 * Only a double tap is ignored: one with the same arguments. So rows can share a `submit`: the user can remove a second
 * item while the first one is still being removed. If only one tap may take effect, as when paying, disable the buttons
 * while `isSubmitting`.
 *
 * The callbacks are called only while the screen is mounted.
 */
export function useSubmit<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
  { onSuccess, onFailure, onInputRejected }: SubmitOptions<Result> = {},
): SubmitState<Args> {
  const intl = useIntl();
  const [running, setRunning] = useState<Args[]>([]);
  const latest = useRef<unknown[]>(undefined);
  const isMounted = useIsMounted();
  const navigation = useContext(NavigationContainerRefContext);
  const getScreenTitle = () => (navigation?.getCurrentOptions() as { title?: string } | undefined)?.title;

  const succeed = (result: Result) => {
    if (isMounted.current) onSuccess?.(result);
    // The user has left the screen. The page that they have returned to may have been fetched before the change.
    else refetchPages();
  };

  const fail = (error: unknown, screenTitle?: string) => {
    if (error instanceof SilentError) return;
    refetchPages();
    if (onInputRejected && isInputRejected(error)) {
      if (isMounted.current) onInputRejected(error);
    } else if (onFailure && isMounted.current) onFailure(error);
    else alertError(getAlertErrorOptions(error, intl, screenTitle === getScreenTitle() ? undefined : screenTitle));
  };

  const submit = async (...args: Args) => {
    const tap = args.filter((arg) => !isPressEvent(arg));
    if (isDeepEqual(latest.current, tap)) return;
    latest.current = tap;
    const screenTitle = getScreenTitle() || undefined;
    setRunning((calls) => [...calls, args]);
    try {
      succeed(await work(...args));
    } catch (error) {
      fail(error, screenTitle);
    }
    if (latest.current === tap) latest.current = undefined;
    setRunning((calls) => calls.filter((call) => call !== args));
  };

  return { submit, isSubmitting: running.length > 0, running: running.at(-1) };
}
