import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import type { RequestOptions } from './fetchApi';
import { stringifyTrimmed } from './json';
import { type QueryValue, query } from './path';

export interface ApiRequest {
  path: string;
  options?: RequestOptions;
  /** Sends an `Idempotency-Key`: see `postIdempotent`. */
  once?: UnconfirmedRequest | true;
  /** Fetches only one page of a list: see `getSinglePage`. */
  isSinglePage?: true;
}

/** Creates a GET request. `filters` can also be a query string, such as the `searchQueryNext` of a response. */
export function get(path: string, filters: Record<string, QueryValue> | string = {}): ApiRequest {
  return { path: path + (typeof filters === 'string' ? `?${filters}` : query(filters)) };
}

/**
 * Creates a GET request for a single page of a list, for infinite scrolling. With `get`, all pages are fetched, because
 * the store deletes records that are missing from a list.
 */
export const getSinglePage = (...args: Parameters<typeof get>): ApiRequest => ({
  ...get(...args),
  isSinglePage: true,
});

export const post = createRequestWithBody('POST');
export const put = createRequestWithBody('PUT');
export const patch = createRequestWithBody('PATCH');
export const del = createRequestWithBody('DELETE');

/**
 * Creates a POST request that is safe to retry: the server returns the first response instead of processing the same
 * request twice. Pass an `unconfirmedRequest` if you can search for the result of an earlier attempt, as
 * `createNewRecordThunk` does.
 */
export const postIdempotent = (path: string, body?: object, unconfirmedRequest?: UnconfirmedRequest): ApiRequest => ({
  ...post(path, body),
  once: unconfirmedRequest ?? true,
});

function createRequestWithBody(method: RequestOptions['method']) {
  return (path: string, body?: object): ApiRequest => ({
    path,
    options: body
      ? { method, headers: { 'Content-Type': 'application/json' }, body: stringifyTrimmed(body) }
      : { method },
  });
}
