import type { FastifyRequest } from 'fastify';
import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { DAY } from '@/data/dates/durations';
import { RequestError } from './requestError';

interface StoredResponse {
  date: number;
  request: string;
  answer: Promise<unknown>;
  /** Once it is known. */
  told?: unknown;
}

/**
 * Whoever has heard nothing sends the same again, with the same `Idempotency-Key`. They get the first answer, which may
 * still be on its way, and nothing happens twice. What failed or was refused has done nothing: it is tried anew. So is
 * what was undone since, as the records themselves tell.
 */
export function createIdempotencyCache(isUndone: (answer: unknown) => boolean) {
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
    if (earlier && !isUndone(earlier.told)) return earlier.answer;

    const answer = (async () => act())();
    const latest: StoredResponse = { date: Date.now(), request: sent, answer };
    answered.set(id, latest);
    answer.then(
      (told) => {
        latest.told = told;
      },
      () => answered.delete(id),
    );
    return answer;
  };
}
