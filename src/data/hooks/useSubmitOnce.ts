import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { hasCertainlyFailed, isOutcomeUnknown } from '@/data/api/apiError';
import { type OneTimeRequest, searchIfAllowed } from '@/data/api/findCreatedRecord';
import { stringifyTrimmed } from '@/data/api/json';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import {
  getUnconfirmedRequestsBySubject,
  removeUnconfirmedRequests,
  storeUnconfirmedRequest,
} from '@/data/api/unconfirmedRequests';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { showAlert } from '@/platform/dialogs';
import { useIsMounted } from './useIsMounted';
import { useIsPageVisible } from './useIsPageVisible';
import { usePageResponse } from './usePageResponse';

interface RunningRequest {
  text: string;
  result: Promise<unknown>;
}

/** The latest request of each subject, until its outcome is known. It starts after the one before has finished. */
const latestRequestBySubject = new Map<string, RunningRequest>();

/** Returns functions that search for the result of an unconfirmed request, and show it to the user. */
function useEarlierRequestSearch<Request, Result>({ subject, find, describe }: OneTimeRequest<Request, Result>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  /** Returns the result of an unconfirmed request, if there is one. Its outcome is known then. */
  const recover = async (unconfirmedRequest: UnconfirmedRequest): Promise<Result | undefined> => {
    const made = await searchIfAllowed(() =>
      dispatch(find(JSON.parse(unconfirmedRequest.request), unconfirmedRequest)),
    );
    if (!made) return undefined;
    // A concurrent search has already found the result of this request, and shows the alert.
    if (!getUnconfirmedRequestsBySubject(subject).includes(unconfirmedRequest)) throw new SilentError();
    removeUnconfirmedRequests([unconfirmedRequest]);
    return made;
  };

  /**
   * Shows an alert that an earlier request has succeeded. Throws a `SilentError`, so that the user can decide whether
   * to send the new request as well.
   */
  const alertEarlierResult = async (made: Result, hasChanged = false) => {
    const item = await describe(made);
    if (item === undefined) return;
    const text = hasChanged
      ? intl.formatMessage(
          { defaultMessage: 'This already went through: {item}. Any changes you made since then were not sent.' },
          { item },
        )
      : intl.formatMessage({ defaultMessage: 'This already went through: {item}.' }, { item });
    showAlert({ text });
    // The pages may have been fetched before the earlier request has succeeded.
    refetchPages();
    throw new SilentError();
  };

  return { recover, alertEarlierResult };
}

/**
 * For the page that opens a form with `useSubmitOnce`: if a request had no response, searches for its result when the
 * user returns to the page, and shows an alert. Sends no requests otherwise.
 */
export function useUnconfirmedRequestAlert<Request, Result>(sent: OneTimeRequest<Request, Result>) {
  const { subject } = sent;
  const { recover, alertEarlierResult } = useEarlierRequestSearch(sent);
  const isInFront = useIsPageVisible();
  const count = useAppSelector(() => getUnconfirmedRequestsBySubject(subject).length);

  usePageResponse(
    async () => {
      // A request in flight reports its own outcome.
      if (latestRequestBySubject.has(subject)) return;
      for (const unconfirmedRequest of getUnconfirmedRequestsBySubject(subject)) {
        const made = await recover(unconfirmedRequest);
        if (made) await alertEarlierResult(made);
      }
    },
    isInFront && count > 0 ? count : undefined,
  );
}

interface SubmitOnceOptions<Request, Result> extends OneTimeRequest<Request, Result> {
  /** Called right before sending, to check the latest data. Throws if the request must not be sent. */
  check?: () => Promise<unknown>;
  /** Has to use `postIdempotent`. */
  send: (request: Request, unconfirmedRequest: UnconfirmedRequest) => Promise<Result>;
}

/**
 * Sends a purchase or gift. The user may want the same twice, but a lost response must not cause a duplicate. Requests
 * with the same `subject` run one after another, and each first searches for the results of unconfirmed ones, because
 * not all servers support idempotency keys. If the user repeats the same request on the same screen, returns the
 * earlier result. If they have changed it or left the screen, an alert shows the earlier result, and they decide
 * whether to send again.
 */
export function useSubmitOnce<Request, Result>({
  check,
  send,
  ...sent
}: SubmitOnceOptions<Request, Result>): (request: Request) => Promise<Result> {
  const { subject } = sent;
  const { recover, alertEarlierResult } = useEarlierRequestSearch(sent);
  const isMounted = useIsMounted();
  /** Keys of the requests sent from this screen. */
  const keysSentHere = useRef<string[]>([]);

  const sendNew = async (request: Request, text: string): Promise<Result> => {
    await check?.();
    const unconfirmedRequest = storeUnconfirmedRequest(subject, text);
    keysSentHere.current.push(unconfirmedRequest.key);
    try {
      const made = await send(request, unconfirmedRequest);
      // The earlier requests had no result. Remove them, because a later search would take this result for theirs.
      removeUnconfirmedRequests(getUnconfirmedRequestsBySubject(subject));
      return made;
    } catch (error) {
      if (hasCertainlyFailed(error)) removeUnconfirmedRequests([unconfirmedRequest]);
      // A proxy may time out before the server has finished.
      const made = isOutcomeUnknown(error) ? await recover(unconfirmedRequest) : undefined;
      if (!made) throw error;
      return made;
    }
  };

  const sendAfter = async (earlier: RunningRequest | undefined, request: Request, text: string): Promise<Result> => {
    const earlierResult = (await earlier?.result.catch(rethrowSilentError)) as Result | undefined;
    if (earlierResult && earlier?.text === text) return earlierResult;
    if (earlierResult) await alertEarlierResult(earlierResult, true);
    for (const unconfirmedRequest of getUnconfirmedRequestsBySubject(subject)) {
      const made = await recover(unconfirmedRequest);
      const isSame = unconfirmedRequest.request === text;
      if (made && isSame && keysSentHere.current.includes(unconfirmedRequest.key)) return made;
      if (made) await alertEarlierResult(made, !isSame);
    }
    return sendNew(request, text);
  };

  return async (request) => {
    const text = stringifyTrimmed(request);
    const result = sendAfter(latestRequestBySubject.get(subject), request, text);
    const current = { text, result };
    latestRequestBySubject.set(subject, current);
    await result.catch(() => undefined);
    const isLast = latestRequestBySubject.get(subject) === current;
    if (isLast) latestRequestBySubject.delete(subject);
    if (isMounted.current) return result;
    // The user has left the screen. If they have sent another request since, that one reports the result.
    if (isLast) await alertEarlierResult(await result);
    throw new SilentError();
  };
}

/** Rethrows a `SilentError`: the user has seen the result of an earlier request, and has to decide again. */
function rethrowSilentError(error: unknown) {
  if (error instanceof SilentError) throw error;
}
