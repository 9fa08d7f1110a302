import { urlApi } from './addresses';
import { detectConnectionLoss, readResponseBody } from './connection';
import { fetchWithTimeout } from './fetchWithTimeout';
import { parseJsonWithoutNulls } from './json';
import { applyPaymentOutcomes } from './paymentOutcomes';
import { syncServerClock } from './serverClock';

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

export const REQUEST_TIMEOUT = 30_000;
export const FILE_TIMEOUT = 600_000;

/**
 * Sends a request to the API, with the session cookie. A timeout throws an error without a `status`, like a lost
 * connection: the server may or may not have processed the request.
 */
export const fetchApi = (path: string, options: RequestOptions = {}): Promise<ApiResponse> =>
  detectConnectionLoss(
    path,
    fetchWithTimeout(urlApi + path, options, REQUEST_TIMEOUT, async (response) => {
      const arrival = Date.now();
      const text = await readResponseBody(response);
      syncServerClock(response, arrival);
      return {
        ok: response.ok,
        status: response.status,
        json: () => applyPaymentOutcomes(parseJsonWithoutNulls(text)),
      };
    }),
  );
