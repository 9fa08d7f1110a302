import type { Intention } from '@/data/records/intention';
import type { RequestOptions } from './fetchApi';
import { writeJson } from './json';
import { type QueryValue, query } from './path';

export interface ApiRequest {
  path: string;
  options?: RequestOptions;
  /** What it makes is made once, however often it is sent. */
  once?: Intention | true;
  /** One page of a list, whose reader asks for the next one: see `getPage`. */
  isPage?: true;
}

/**
 * Reads. Filters without a value are left out; a text is the server's own `searchQueryNext`,
 * which goes back to it unchanged.
 */
export function get(path: string, filters: Record<string, QueryValue> | string = {}): ApiRequest {
  return { path: path + (typeof filters === 'string' ? `?${filters}` : query(filters)) };
}

/**
 * Reads one page of a list that people read on when they like. Every other list is read to its end before anybody hears
 * of it: what a part of it lacks would count as gone.
 */
export const getPage = (...question: Parameters<typeof get>): ApiRequest => ({ ...get(...question), isPage: true });

export const post = withBody('POST');
export const put = withBody('PUT');
export const patch = withBody('PATCH');
export const del = withBody('DELETE');

/**
 * Buys, gives, creates or decides something. When the answer gets lost, whoever sends the very same again gets that
 * answer, and nothing is done twice. Whoever can look for what became of it names the intention, as `storeCreate` and
 * `useSendOnce` do.
 */
export const postOnce = (path: string, body?: object, intention?: Intention): ApiRequest => ({
  ...post(path, body),
  once: intention ?? true,
});

function withBody(method: RequestOptions['method']) {
  return (path: string, body?: object): ApiRequest => ({
    path,
    options: body ? { method, headers: { 'Content-Type': 'application/json' }, body: writeJson(body) } : { method },
  });
}
