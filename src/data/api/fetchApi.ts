import { urlApi } from './addresses';
import { readAnswer, watchConnection } from './connection';
import { fetchInTime } from './fetchInTime';
import { readJson } from './json';
import { readServerTime } from './serverClock';

export interface RequestOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  headers?: Record<string, string>;
  body?: string;
  credentials?: RequestCredentials;
}

/** What the server answered, all of it. */
export interface ApiResponse {
  ok: boolean;
  status: number;
  /** Fails when the body is no JSON. */
  json: <Body>() => Body;
}

/** In milliseconds. Whoever waits that long is better off knowing that something is wrong. */
export const REQUEST_TIME_LIMIT = 30_000;
/** For requests that carry a photo, a video or a report. */
export const FILE_TIME_LIMIT = 600_000;

/**
 * The only road to the server's API. The session cookie travels with every request. One that takes too long fails like
 * one that can't reach the server: without a status, so that nobody knows whether the server has done what it says.
 */
export const fetchApi = (path: string, options: RequestOptions = {}): Promise<ApiResponse> =>
  watchConnection(
    path,
    fetchInTime(urlApi + path, options, REQUEST_TIME_LIMIT, async (response) => {
      const arrival = Date.now();
      const text = await readAnswer(response);
      readServerTime(response, arrival);
      return { ok: response.ok, status: response.status, json: () => readJson(text) };
    }),
  );
