import { createIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { showAlert } from '@/platform/dialogs';
import type { ApiError } from './apiError';
import { REQUEST_TIMEOUT } from './fetchApi';
import { fetchJson, sendRequest } from './fetchJson';
import { get, post } from './requests';
import { getServerTime } from './serverClock';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

/** A response body that never ends, as on a stalled connection. */
const createEndlessBody = (signal?: AbortSignal | null) =>
  new ReadableStream({
    start: (controller) => {
      controller.enqueue(new TextEncoder().encode('{"rooms":['));
      signal?.addEventListener('abort', () => controller.error(signal.reason));
    },
  });

const hang = (signal?: AbortSignal | null) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));

const json = (status: number, body: string) => async () => new Response(body, { status });
const wrong = 'Something went wrong. Try again.';

afterEach(() => jest.useRealTimers());

test.each<[string, (signal?: AbortSignal | null) => Promise<Response>, number | undefined, string]>([
  ['never responds', hang, undefined, wrong],
  ['stalls in the middle of a response', async (signal) => new Response(createEndlessBody(signal)), undefined, wrong],
  ['can’t be reached', () => Promise.reject(new TypeError('Network request failed')), undefined, wrong],
  ['sends a truncated response', json(200, '{"rooms":['), undefined, wrong],
  ['is down behind a proxy', json(502, '<html>Bad gateway</html>'), 502, wrong],
  ['responds with 403 and no body', json(403, ''), 403, wrong],
  [
    'responds with an error type',
    json(400, '{"type":"EXCEPTION_BOOKING_CONFLICT"}'),
    400,
    'Another booking already exists at the same time.',
  ],
])('shows the matching error message when the server %s', async (_, serve, status, text) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation((_address, options) => serve(options?.signal));
  const failure = fetchJson<ApiError>(get('/rooms/v1.0')).catch((error: ApiError) => error);
  await jest.advanceTimersByTimeAsync(REQUEST_TIMEOUT);

  const error = await failure;
  expect(error.status).toBe(status);
  alertError(getAlertErrorOptions(error, createIntl({ locale: 'en' })));
  expect(showAlert).toHaveBeenLastCalledWith({ title: 'Error', text });
});

test('rejects the login page of a captive portal, and ignores its `Date` header', async () => {
  const headers = { Date: 'Thu, 01 Jan 1970 00:05:00 GMT' };
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response('\n<!doctype html><title>Welcome</title>', { headers }));
  await expect(sendRequest(post('/tickets/v1.0'))).rejects.toThrow();
  expect(Math.abs(getServerTime() - Date.now())).toBeLessThan(1000);
});

test('treats null in a response like a missing value', async () => {
  const body = '{"rooms":[{"id":"r1","price":null,"hours":[null,[8,null]]},null],"next":null}';
  jest.spyOn(globalThis, 'fetch').mockImplementation(json(200, body));
  const answer = await fetchJson<{ rooms: object[]; next?: string }>(get('/rooms/v1.0'));
  expect(answer).toEqual({ rooms: [{ id: 'r1', hours: [[8]] }] });
  expect(answer.next).toBeUndefined();
});
