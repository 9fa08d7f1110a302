import type { FastifyRequest } from 'fastify';
import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { DAY } from '@/data/helpers/durations';
import { readObject } from './records';
import { Refusal } from './refusal';

interface Answered {
  date: number;
  request: string;
  answer: Promise<unknown>;
  /** Once it is known. */
  told?: unknown;
}

/**
 * Whoever has heard nothing sends the same again, with the same `Idempotency-Key`. They get the first answer, which may
 * still be on its way, and nothing happens twice. What failed or was refused has done nothing, and what was undone since
 * is no more: it is tried anew.
 */
export function createRepeats(isUndone: (answer: unknown) => boolean) {
  const answered = new Map<string, Answered>();

  /** Whoever deletes or cancels something undoes what was made or decided of it. */
  const forget = (ids: unknown[]) => {
    for (const [id, { told }] of answered)
      if (listTold(told).some((each) => ids.includes(String(each.id)))) answered.delete(id);
  };

  return async (request: FastifyRequest, userRef: string | undefined, act: () => unknown) => {
    const { method, url, headers, body, params } = request;
    const key = headers['idempotency-key'];
    if (!key || !userRef) {
      const answer = await act();
      if (method === 'DELETE' || undoingWords.test(url)) forget(Object.values(readObject(params)));
      return answer;
    }
    for (const [id, { date }] of answered) if (date < Date.now() - DAY) answered.delete(id);

    const id = `${userRef} ${key}`;
    const sent = `${method} ${url} ${JSON.stringify(body)}`;
    const earlier = answered.get(id);
    if (earlier && earlier.request !== sent)
      throw new Refusal(EXCEPTION_INVALID_PARAMS, 'Something else was sent with this key.', 422);
    if (earlier && !isUndone(earlier.told)) return earlier.answer;

    const answer = (async () => act())();
    const latest: Answered = { date: Date.now(), request: sent, answer };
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

/** Some things are deleted or cancelled in words of their own. */
const undoingWords = /\/(delete|cancel|cancel_payment|void)(?=$|\?)/;

/** The records that an answer tells of. */
export const listTold = (answer: unknown) => Object.values(readObject(answer)).map(readObject);
