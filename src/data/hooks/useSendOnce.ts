import { useEffect, useEffectEvent } from 'react';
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
  /** The screen that hears how it ends: whoever closes one, and sends the same from the next, waits there. */
  screen: object;
}

/** Those that are on their way, by key. */
const sending = new Map<string, Sending>();

/**
 * Sends what must not be made twice because an answer got lost, or because its sender has left. Not every server knows
 * an intention by its key, so what was sent is looked for before it counts as failed, and before anything is sent after
 * it. What is found counts as the answer to the very same request only: whoever has changed something, or comes back
 * later, hears what was made, and decides about the rest.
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

  const findMade = async (intention: Intention): Promise<Result | undefined> => {
    try {
      return await dispatch(find(JSON.parse(intention.request), intention));
    } catch (error) {
      // Who may not look can't know, and must not be kept from sending.
      if (isAnswerLost(error)) throw error;
      return undefined;
    }
  };

  const tell = async (made: Result, hasChanged = false) => {
    const item = await describe(made);
    if (item === undefined) return;
    const text = hasChanged
      ? intl.formatMessage(
          {
            defaultMessage:
              'The connection was lost, but this went through: {item}. What you have changed since then was not sent.',
          },
          { item },
        )
      : intl.formatMessage({ defaultMessage: 'This went through: {item}.' }, { item });
    alertError({ text });
    throw new SilentError();
  };

  /** Gives what was made for the same request. Of anything else its sender hears first. */
  const recover = async (request?: string): Promise<Result | undefined> => {
    for (const intention of getOpenIntentions(subject)) {
      const made = sending.has(intention.key) ? undefined : await findMade(intention);
      if (!made) continue;
      // Whoever has looked at the same time tells of it.
      if (!getOpenIntentions(subject).includes(intention)) throw new SilentError();
      endIntentions([intention]);
      if (intention.request === request) return made;
      await tell(made, request !== undefined);
    }
    return undefined;
  };

  const recoverAtOpening = useEffectEvent(recover);
  useEffect(() => {
    recoverAtOpening().catch(() => undefined);
  }, []);

  const sendAnew = async (request: Request, intention: Intention) => {
    try {
      const made = await send(request, intention);
      // The others were looked for before: what is made from now on is something else.
      endIntentions(getOpenIntentions(subject).filter(({ key }) => key === intention.key || !sending.has(key)));
      return made;
    } catch (error) {
      // A proxy in front of the server may give up before the server does.
      const made = isAnswerLost(error) ? await findMade(intention) : undefined;
      if (made || isFailureKnown(error)) endIntentions([intention]);
      if (!made) throw error;
      return made;
    }
  };

  const sendOrWait = async (request: Request, text: string): Promise<Result> => {
    const intention = startIntention(subject, text);
    const { key } = intention;
    const open = sending.get(key) ?? {
      end: sendAnew(request, intention).finally(() => sending.delete(key)),
      screen: isMounted,
    };
    open.screen = isMounted;
    sending.set(key, open);
    try {
      const made = (await open.end) as Result;
      if (open.screen === isMounted) return made;
    } catch (error) {
      if (open.screen === isMounted) throw error;
    }
    throw new SilentError();
  };

  return async (request) => {
    const text = writeJson(request);
    const made = (await recover(text)) ?? (await sendOrWait(request, text));
    if (isMounted.current) return made;
    await tell(made);
    throw new SilentError();
  };
}
