import type { Intention } from '@/data/records/intention';
import type { RequestOptions } from './fetchApi';
import { writeJson } from './json';
import { type QueryValue, query } from './path';

export interface ApiRequest {
  path: string;
  options?: RequestOptions;
  /** Sends an `Idempotency-Key`: see `postOnce`. */
  once?: Intention | true;
  /** Fetches only one page of a list: see `getPage`. */
  isPage?: true;
}

/** Creates a GET request. `filters` can also be a query string, such as the `searchQueryNext` of a response. */
export function get(path: string, filters: Record<string, QueryValue> | string = {}): ApiRequest {
  return { path: path + (typeof filters === 'string' ? `?${filters}` : query(filters)) };
}

/**
 * Creates a GET request for a single page of a list, for infinite scrolling. With `get`, all pages are fetched, because
 * the store deletes records that are missing from a list.
 */
export const getPage = (...question: Parameters<typeof get>): ApiRequest => ({ ...get(...question), isPage: true });

export const post = withBody('POST');
export const put = withBody('PUT');
export const patch = withBody('PATCH');
export const del = withBody('DELETE');

/**
 * Creates a POST request that is safe to retry: the server returns the first response instead of processing the same
 * request twice. Pass an `intention` if you can search for the result of an earlier attempt, as `storeCreate` does.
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
