import type { FastifyRequest } from 'fastify';
import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { DAY } from '@/data/dates/durations';
import { RequestError } from './requestError';

interface StoredResponse {
  date: number;
  request: string;
  response: Promise<unknown>;
  /** The resolved value of `response`. */
  result?: unknown;
}

/**
 * Supports the header `Idempotency-Key`. A repeated request returns the first response, even if that is still pending,
 * and changes nothing. The request is handled again if it failed, or if its result was cancelled or deleted since.
 */
export function createIdempotencyCache(isReverted: (response: unknown) => boolean) {
  const answered = new Map<string, StoredResponse>();

  return async ({ method, url, headers, body }: FastifyRequest, userRef: string | undefined, act: () => unknown) => {
    const key = headers['idempotency-key'];
    if (!key || !userRef) return act();
    for (const [id, { date }] of answered) if (date < Date.now() - DAY) answered.delete(id);

    const id = `${userRef} ${key}`;
    const sent = `${method} ${url} ${JSON.stringify(body)}`;
    const earlier = answered.get(id);
    if (earlier && earlier.request !== sent)
      throw new RequestError(EXCEPTION_INVALID_PARAMS, 'Something else was sent with this key.', 422);
    if (earlier && !isReverted(earlier.result)) return earlier.response;

    const response = (async () => act())();
    const latest: StoredResponse = { date: Date.now(), request: sent, response };
    answered.set(id, latest);
    response.then(
      (result) => {
        latest.result = result;
      },
      () => answered.delete(id),
    );
    return response;
  };
}
