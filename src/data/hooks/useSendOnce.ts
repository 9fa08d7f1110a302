import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { SilentError } from '@/data/api/silentError';
import { alertError } from '@/data/helpers/errors';

interface SendOnceOptions<Request, Result> {
  send: (request: Request) => Promise<Result>;
  /** Looks for what became of a request whose answer got lost: it may have arrived. */
  find?: (request: Request) => Promise<Result | undefined>;
  /** What was made, for somebody who wants something else by now. Nothing where it doesn't count. */
  describe: (result: Result) => string | undefined | Promise<string | undefined>;
}

const isRefusal = (error: unknown) => ((error as ApiError).status ?? 500) < 500;

/**
 * Sends what must not be made twice because an answer got lost. It is looked for before it counts as failed, and as long
 * as that fails too, the next try looks again instead of sending anew. What is found counts as the answer to the very
 * same request only: whoever has changed something hears what was made, and decides about the rest.
 */
export function useSendOnce<Request, Result>({
  send,
  find,
  describe,
}: SendOnceOptions<Request, Result>): (request: Request) => Promise<Result> {
  const intl = useIntl();
  const lost = useRef<{ key: string; find: () => Promise<Result | undefined> }>(undefined);

  const recover = async (key: string): Promise<Result | undefined> => {
    if (!lost.current) return undefined;
    const { key: lostKey, find: findLost } = lost.current;
    const made = await findLost().catch((error) => {
      // Who may not look can't know, and must not be kept from sending.
      if (!isRefusal(error)) throw error;
    });
    lost.current = undefined;
    if (!made || key === lostKey) return made ?? undefined;

    const item = await describe(made);
    if (item === undefined) return undefined;
    alertError({
      text: intl.formatMessage(
        {
          defaultMessage:
            'The connection was lost, but this went through: {item}. What you have changed since then was not sent.',
        },
        { item },
      ),
    });
    throw new SilentError();
  };

  return async (request) => {
    const key = JSON.stringify(request);
    const made = await recover(key);
    if (made) return made;
    try {
      return await send(request);
    } catch (error) {
      // A proxy in front of the server may give up before the server does.
      if (!find || isRefusal(error) || error instanceof SilentError) throw error;
      lost.current = { key, find: () => find(request) };
      const late = await recover(key);
      if (late) return late;
      throw error;
    }
  };
}
