import { urlApi } from './addresses';
import { readAnswer, watchConnection } from './connection';
import { fetchInTime } from './fetchInTime';
import { readJson } from './json';
import { applyPaymentReports } from './paymentReports';
import { readServerTime } from './serverClock';

export interface RequestOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  headers?: Record<string, string>;
  body?: string;
  credentials?: RequestCredentials;
}

/** A response whose body has already been read. */
export interface ApiResponse {
  ok: boolean;
  status: number;
  /** Throws if the body isn't JSON. */
  json: <Body>() => Body;
}

export const REQUEST_TIME_LIMIT = 30_000;
export const FILE_TIME_LIMIT = 600_000;

/**
 * Sends a request to the API, with the session cookie. A timeout throws an error without a `status`, like a lost
 * connection: the server may or may not have processed the request.
 */
export const fetchApi = (path: string, options: RequestOptions = {}): Promise<ApiResponse> =>
  watchConnection(
    path,
    fetchInTime(urlApi + path, options, REQUEST_TIME_LIMIT, async (response) => {
      const arrival = Date.now();
      const text = await readAnswer(response);
      readServerTime(response, arrival);
      return { ok: response.ok, status: response.status, json: () => applyPaymentReports(readJson(text)) };
    }),
  );
