import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { isAnswerLost, isFailureKnown } from '@/data/api/apiError';
import type { FindSent } from '@/data/api/findSent';
import { endIntentions, getOpenIntentions, startIntention } from '@/data/api/intentions';
import { writeJson } from '@/data/api/json';
import { SilentError } from '@/data/api/silentError';
import { alertError } from '@/data/helpers/errors';
import type { Intention } from '@/data/records/intention';
import { useAppDispatch } from '@/data/store/hooks';
import { useIsMounted } from './useIsMounted';

interface SendOnceOptions<Request, Result> {
  /** What it is about, as in `Intention`. */
  subject: string;
  /** Sends it with `postOnce`. */
  send: (request: Request, intention: Intention) => Promise<Result>;
  /** Looks for what became of a request whose answer got lost: it may have arrived. */
  find: FindSent<Request, Result>;
  /** What was made, for somebody who wants something else by now. Nothing where it doesn't count. */
  describe: (result: Result) => string | undefined | Promise<string | undefined>;
}

interface Sending {
  end: Promise<unknown>;
  /** The screen that hears how it ends: the latest that has asked. */
  screen: object;
}

/** Those that are on their way, by key. */
const sending = new Map<string, Sending>();

/**
 * Sends what must not be made twice because an answer got lost, or because its sender has left. One thing of a subject is
 * sent after the other: whatever was sent before is waited for and, as not every server knows an intention by its key,
 * looked for. What was made counts as the answer to the very same request from the same screen only: whoever has changed
 * something, or comes back later, hears what was made, and decides about the rest.
 */
export function useSendOnce<Request, Result>({
  subject,
  send,
  find,
  describe,
}: SendOnceOptions<Request, Result>): (request: Request) => Promise<Result> {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();
  /** The keys of what was sent from this screen. */
  const sentHere = useRef<string[]>([]);

  const findMade = async (intention: Intention): Promise<Result | undefined> => {
    try {
      return await dispatch(find(JSON.parse(intention.request), intention));
    } catch (error) {
      // Who may not look can't know, and must not be kept from sending.
      if (isAnswerLost(error)) throw error;
      return undefined;
    }
  };

  /** The same for what nobody has heard of, which is then over. */
  const recover = async (intention: Intention): Promise<Result | undefined> => {
    const made = await findMade(intention);
    if (!made) return undefined;
    // Whoever has looked at the same time tells of it.
    if (!getOpenIntentions(subject).includes(intention)) throw new SilentError();
    endIntentions([intention]);
    return made;
  };

  const tell = async (made: Result, hasChanged = false) => {
    const item = await describe(made);
    if (item === undefined) return;
    const text = hasChanged
      ? intl.formatMessage(
          { defaultMessage: 'This went through: {item}. What you have changed since then was not sent.' },
          { item },
        )
      : intl.formatMessage({ defaultMessage: 'This went through: {item}.' }, { item });
    alertError({ text });
    throw new SilentError();
  };

  const recoverAtOpening = useEffectEvent(async () => {
    for (const intention of getOpenIntentions(subject)) {
      const made = sending.has(intention.key) ? undefined : await recover(intention);
      if (made) await tell(made);
    }
  });
  useEffect(() => {
    recoverAtOpening().catch(() => undefined);
  }, []);

  const hear = async (open: Sending): Promise<Result> => {
    open.screen = isMounted;
    try {
      const made = (await open.end) as Result;
      if (open.screen === isMounted) return made;
    } catch (error) {
      if (open.screen === isMounted) throw error;
    }
    throw new SilentError();
  };

  const sendAnew = async (request: Request, intention: Intention) => {
    try {
      const made = await send(request, intention);
      // The others were looked for before: what is made from now on is something else.
      endIntentions(getOpenIntentions(subject));
      return made;
    } catch (error) {
      // A proxy in front of the server may give up before the server does.
      const made = isAnswerLost(error) ? await findMade(intention) : undefined;
      if (made || isFailureKnown(error)) endIntentions([intention]);
      if (!made) throw error;
      return made;
    }
  };

  const start = (request: Request, text: string): Sending => {
    const intention = startIntention(subject, text);
    sentHere.current.push(intention.key);
    const end = sendAnew(request, intention).finally(() => sending.delete(intention.key));
    const open = { end, screen: isMounted };
    sending.set(intention.key, open);
    return open;
  };

  /** `missing` are those that were looked for and not made, unless they have been sent again since. */
  const sendAfterOthers = async (request: Request, text: string, missing: string[] = []): Promise<Result> => {
    const earlier = getOpenIntentions(subject).find(({ key }) => sending.has(key) || !missing.includes(key));
    if (!earlier) return hear(start(request, text));
    const isSame = earlier.request === text;
    const open = sending.get(earlier.key);
    if (open && isSame) return hear(open);

    const made = open ? await hear(open).catch(passOverFailure) : await recover(earlier);
    if (made && isSame && sentHere.current.includes(earlier.key)) return made;
    if (made) await tell(made, !isSame);
    // What has ended without an answer is looked for next.
    return sendAfterOthers(request, text, open ? [] : [...missing, earlier.key]);
  };

  return async (request) => {
    const made = await sendAfterOthers(request, writeJson(request));
    if (isMounted.current) return made;
    await tell(made);
    throw new SilentError();
  };
}

/** What was sent before has failed. Only where a later screen hears of it, this one has nothing more to say. */
function passOverFailure(error: unknown) {
  if (error instanceof SilentError) throw error;
  return undefined;
}
