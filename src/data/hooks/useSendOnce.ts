import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { isAnswerLost, isFailureKnown } from '@/data/api/apiError';
import { type SentOnce, unlessRefused } from '@/data/api/findSent';
import { endIntentions, getOpenIntentions, startIntention } from '@/data/api/intentions';
import { writeJson } from '@/data/api/json';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import type { Intention } from '@/data/records/intention';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { showAlert } from '@/platform/dialogs';
import { useIsMounted } from './useIsMounted';
import { useIsPageInFront } from './useIsPageInFront';
import { usePageAnswer } from './usePageAnswer';

interface Sending {
  text: string;
  result: Promise<unknown>;
}

/** What was sent last, by subject, until its end is known. It waits for what was sent before. */
const sending = new Map<string, Sending>();

/** Finds out whether what got no answer was made, and tells of it. */
function useRecovery<Request, Result>({ subject, find, describe }: SentOnce<Request, Result>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  /** What was made, if anything. It is over then. */
  const recover = async (intention: Intention): Promise<Result | undefined> => {
    const made = await unlessRefused(() => dispatch(find(JSON.parse(intention.request), intention)));
    if (!made) return undefined;
    // Whoever has looked at the same time tells of it.
    if (!getOpenIntentions(subject).includes(intention)) throw new SilentError();
    endIntentions([intention]);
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
 * For the page from which something is sent with `useSendOnce`: whoever comes back to it hears there what became of what
 * got no answer. For everybody else it asks nothing.
 */
export function useUnheard<Request, Result>(sent: SentOnce<Request, Result>) {
  const { subject } = sent;
  const { recover, tell } = useRecovery(sent);
  const isInFront = useIsPageInFront();
  const count = useAppSelector(() => getOpenIntentions(subject).length);

  usePageAnswer(
    async () => {
      // Who is still waiting for the answer hears it there.
      if (sending.has(subject)) return;
      for (const intention of getOpenIntentions(subject)) {
        const made = await recover(intention);
        if (made) await tell(made);
      }
    },
    isInFront && count > 0 ? count : undefined,
  );
}

interface SendOnceOptions<Request, Result> extends SentOnce<Request, Result> {
  /** Asks what has to be known right before, and fails where nothing is to be sent. */
  check?: () => Promise<unknown>;
  /** Sends it with `postOnce`. */
  send: (request: Request, intention: Intention) => Promise<Result>;
}

/**
 * Buys or gives something, which somebody may want twice, but not because an answer got lost or they have left. One thing
 * of a subject is sent after the other: as not every server knows an intention by its key, whatever has no answer is looked
 * for before. What was made counts as the answer to the very same request from the same screen only. Anybody else hears of
 * it, and decides about the rest: whoever has left, has changed something, or comes back later.
 */
export function useSendOnce<Request, Result>({
  check,
  send,
  ...sent
}: SendOnceOptions<Request, Result>): (request: Request) => Promise<Result> {
  const { subject } = sent;
  const { recover, tell } = useRecovery(sent);
  const isMounted = useIsMounted();
  /** The keys of what was sent from this screen. */
  const sentHere = useRef<string[]>([]);

  const sendAnew = async (request: Request, text: string): Promise<Result> => {
    await check?.();
    const intention = startIntention(subject, text);
    sentHere.current.push(intention.key);
    try {
      const made = await send(request, intention);
      // The others were looked for before: what is made from now on is something else.
      endIntentions(getOpenIntentions(subject));
      return made;
    } catch (error) {
      if (isFailureKnown(error)) endIntentions([intention]);
      // A proxy in front of the server may give up before the server does.
      const made = isAnswerLost(error) ? await recover(intention) : undefined;
      if (!made) throw error;
      return made;
    }
  };

  const sendAfter = async (earlier: Sending | undefined, request: Request, text: string): Promise<Result> => {
    const unheard = (await earlier?.result.catch(passOverFailure)) as Result | undefined;
    if (unheard && earlier?.text === text) return unheard;
    if (unheard) await tell(unheard);
    for (const intention of getOpenIntentions(subject)) {
      const made = await recover(intention);
      const isFromHere = sentHere.current.includes(intention.key);
      if (made && isFromHere && intention.request === text) return made;
      if (made) await tell(made, isFromHere);
    }
    return sendAnew(request, text);
  };

  return async (request) => {
    const text = writeJson(request);
    const result = sendAfter(sending.get(subject), request, text);
    const current = { text, result };
    sending.set(subject, current);
    await result.catch(() => undefined);
    const isLast = sending.get(subject) === current;
    if (isLast) sending.delete(subject);
    if (isMounted.current) return result;
    // Whoever is back already, and waits for it, hears of it there.
    if (isLast) await tell(await result);
    throw new SilentError();
  };
}

/** Where somebody was told what became of what was sent before, they decide again. */
function passOverFailure(error: unknown) {
  if (error instanceof SilentError) throw error;
}
