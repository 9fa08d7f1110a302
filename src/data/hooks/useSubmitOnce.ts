import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { hasCertainlyFailed, isOutcomeUnknown } from '@/data/api/apiError';
import { ignoreRejection, type OneTimeRequest } from '@/data/api/findSent';
import { stringifyTrimmed } from '@/data/api/json';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import {
  getUnconfirmedBySubject,
  removeUnconfirmedRequests,
  storeUnconfirmedRequest,
} from '@/data/api/unconfirmedRequests';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { showAlert } from '@/platform/dialogs';
import { useIsMounted } from './useIsMounted';
import { useIsPageVisible } from './useIsPageVisible';
import { usePageResponse } from './usePageResponse';

interface SubjectRequest {
  text: string;
  result: Promise<unknown>;
}

/** What was sent last, by subject, until its end is known. It waits for what was sent before. */
const latestRequestBySubject = new Map<string, SubjectRequest>();

/** Finds out whether what got no answer was made, and tells of it. */
function useEarlierRequestSearch<Request, Result>({ subject, find, describe }: OneTimeRequest<Request, Result>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  /** What was made, if anything. It is over then. */
  const recover = async (unconfirmedRequest: UnconfirmedRequest): Promise<Result | undefined> => {
    const made = await ignoreRejection(() =>
      dispatch(find(JSON.parse(unconfirmedRequest.request), unconfirmedRequest)),
    );
    if (!made) return undefined;
    // Whoever has looked at the same time tells of it.
    if (!getUnconfirmedBySubject(subject).includes(unconfirmedRequest)) throw new SilentError();
    removeUnconfirmedRequests([unconfirmedRequest]);
    return made;
  };

  /** Ends what its sender is doing: they have to know this first. */
  const tell = async (made: Result, hasChanged = false) => {
    const item = await describe(made);
    if (item === undefined) return;
    const text = hasChanged
      ? intl.formatMessage(
          { defaultMessage: 'This already went through: {item}. Changes you made since then were not sent.' },
          { item },
        )
      : intl.formatMessage({ defaultMessage: 'This already went through: {item}.' }, { item });
    showAlert({ text });
    // What the pages show is older than that.
    refetchPages();
    throw new SilentError();
  };

  return { recover, tell };
}

/**
 * For the page from which something is sent with `useSubmitOnce`: whoever comes back to it hears there what became of what
 * got no answer. For everybody else it asks nothing.
 */
export function useUnconfirmedRequestAlert<Request, Result>(sent: OneTimeRequest<Request, Result>) {
  const { subject } = sent;
  const { recover, tell } = useEarlierRequestSearch(sent);
  const isInFront = useIsPageVisible();
  const count = useAppSelector(() => getUnconfirmedBySubject(subject).length);

  usePageResponse(
    async () => {
      // Who is still waiting for the answer hears it there.
      if (latestRequestBySubject.has(subject)) return;
      for (const unconfirmedRequest of getUnconfirmedBySubject(subject)) {
        const made = await recover(unconfirmedRequest);
        if (made) await tell(made);
      }
    },
    isInFront && count > 0 ? count : undefined,
  );
}

interface SubmitOnceOptions<Request, Result> extends OneTimeRequest<Request, Result> {
  /** Asks what has to be known right before, and fails where nothing is to be sent. */
  check?: () => Promise<unknown>;
  /** Sends it with `postIdempotent`. */
  send: (request: Request, unconfirmedRequest: UnconfirmedRequest) => Promise<Result>;
}

/**
 * Buys or gives something, which somebody may want twice, but not because an answer got lost or they have left. One thing
 * of a subject is sent after the other: as not every server knows an unconfirmedRequest by its key, whatever has no answer is looked
 * for before. What was made counts as the answer to the very same request from the same screen only. Anybody else hears of
 * it, and decides about the rest: whoever has left, has changed something, or comes back later.
 */
export function useSubmitOnce<Request, Result>({
  check,
  send,
  ...sent
}: SubmitOnceOptions<Request, Result>): (request: Request) => Promise<Result> {
  const { subject } = sent;
  const { recover, tell } = useEarlierRequestSearch(sent);
  const isMounted = useIsMounted();
  /** The keys of what was sent from this screen. */
  const sentHere = useRef<string[]>([]);

  const sendAnew = async (request: Request, text: string): Promise<Result> => {
    await check?.();
    const unconfirmedRequest = storeUnconfirmedRequest(subject, text);
    sentHere.current.push(unconfirmedRequest.key);
    try {
      const made = await send(request, unconfirmedRequest);
      // The others were looked for before: what is made from now on is something else.
      removeUnconfirmedRequests(getUnconfirmedBySubject(subject));
      return made;
    } catch (error) {
      if (hasCertainlyFailed(error)) removeUnconfirmedRequests([unconfirmedRequest]);
      // A proxy in front of the server may give up before the server does.
      const made = isOutcomeUnknown(error) ? await recover(unconfirmedRequest) : undefined;
      if (!made) throw error;
      return made;
    }
  };

  const sendAfter = async (earlier: SubjectRequest | undefined, request: Request, text: string): Promise<Result> => {
    const unheard = (await earlier?.result.catch(ignoreUnlessSilent)) as Result | undefined;
    if (unheard && earlier?.text === text) return unheard;
    if (unheard) await tell(unheard);
    for (const unconfirmedRequest of getUnconfirmedBySubject(subject)) {
      const made = await recover(unconfirmedRequest);
      const isFromHere = sentHere.current.includes(unconfirmedRequest.key);
      if (made && isFromHere && unconfirmedRequest.request === text) return made;
      if (made) await tell(made, isFromHere);
    }
    return sendAnew(request, text);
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
    // Whoever is back already, and waits for it, hears of it there.
    if (isLast) await tell(await result);
    throw new SilentError();
  };
}

/** Where somebody was told what became of what was sent before, they decide again. */
function ignoreUnlessSilent(error: unknown) {
  if (error instanceof SilentError) throw error;
}
