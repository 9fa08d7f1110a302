import { MINUTE } from '@/data/dates/durations';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { urlApi } from './addresses';
import { fetchWithTimeout } from './fetchWithTimeout';
import { query } from './path';

const FIRST_DELAY = 5000;
const LONGEST_DELAY = MINUTE;
const TIME_LIMIT = 10_000;

const listeners = new Set<() => void>();
/** Paths whose latest request got no response. */
const pathsWithoutResponse = new Set<string>();
let isConnectionLost = false;
let delay = FIRST_DELAY;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Detects when the connection is lost, which is when a request gets no response. The app then polls the server as long
 * as there are listeners. If one path keeps failing while others work, only its first failure counts.
 */
export async function detectConnectionLoss<Result>(path: string, request: Promise<Result>): Promise<Result> {
  try {
    const response = await request;
    pathsWithoutResponse.delete(path);
    if (isConnectionLost) notifyReconnected();
    return response;
  } catch (error) {
    if (!pathsWithoutResponse.has(path)) startPolling();
    pathsWithoutResponse.add(path);
    throw error;
  }
}

/** Returns the response body. Throws if it is the login page of a captive portal: a successful response with HTML. */
export async function readResponseBody(response: Response): Promise<string> {
  const text = await response.text();
  if (response.ok && /^\s*</.test(text)) throw new TypeError('Received a web page instead of an API response');
  return text;
}

/** Calls the listener on every reconnect. Returns the unsubscribe function. */
export function subscribeToReconnect(listener: () => void): () => void {
  listeners.add(listener);
  if (isConnectionLost) scheduleNextPoll();
  return () => void listeners.delete(listener);
}

/** Retries after `pause` milliseconds, or on reconnect if the connection is lost. Returns the cancel function. */
export function scheduleRetry(listener: () => void, pause: number): () => void {
  const stop = subscribeToReconnect(listener);
  const end = setTimeout(() => {
    if (!isConnectionLost) listener();
  }, pause);
  return () => {
    stop();
    clearTimeout(end);
  };
}

function startPolling() {
  if (isConnectionLost) return;
  isConnectionLost = true;
  delay = FIRST_DELAY;
  scheduleNextPoll();
}

function notifyReconnected() {
  isConnectionLost = false;
  clearTimeout(timer);
  timer = undefined;
  for (const listener of [...listeners]) listener();
}

function scheduleNextPoll() {
  if (listeners.size === 0) return;
  timer ??= setTimeout(pollServer, delay);
}

function pollServer() {
  timer = undefined;
  if (listeners.size === 0) return;
  const address = `${urlApi}/mobile/v1.0/version${query({ networkRef: buildSettings.networkId, versionCode: device.buildNumber })}`;
  const handleResponse = () => {
    // Another request may have succeeded first.
    if (isConnectionLost) notifyReconnected();
  };
  const pollAgain = () => {
    delay = Math.min(2 * delay, LONGEST_DELAY);
    scheduleNextPoll();
  };
  fetchWithTimeout(address, {}, TIME_LIMIT, readResponseBody).then(handleResponse, pollAgain);
}
