import { MINUTE } from '@/data/helpers/durations';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { urlApi } from './addresses';
import { fetchInTime } from './fetchInTime';
import { query } from './path';

const FIRST_DELAY = 5000;
const LONGEST_DELAY = MINUTE;
const TIME_LIMIT = 10_000;

const listeners = new Set<() => void>();
/** Paths whose latest request got no response. */
const unanswered = new Set<string>();
let isLost = false;
let delay = FIRST_DELAY;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Detects when the connection is lost, which is when a request gets no response. The app then polls the server as long
 * as there are listeners. If one path keeps failing while others work, only its first failure counts.
 */
export async function watchConnection<Answer>(path: string, request: Promise<Answer>): Promise<Answer> {
  try {
    const answer = await request;
    unanswered.delete(path);
    if (isLost) tellReturn();
    return answer;
  } catch (error) {
    if (!unanswered.has(path)) noteLoss();
    unanswered.add(path);
    throw error;
  }
}

/** Returns the response body. Throws if it is the login page of a captive portal: a successful response with HTML. */
export async function readAnswer(response: Response): Promise<string> {
  const text = await response.text();
  if (response.ok && /^\s*</.test(text)) throw new TypeError('A web page in the place of an answer');
  return text;
}

/** Calls the listener on every reconnect. Returns the unsubscribe function. */
export function subscribeToConnectionReturn(listener: () => void): () => void {
  listeners.add(listener);
  if (isLost) lookLater();
  return () => void listeners.delete(listener);
}

/** Retries after `pause` milliseconds, or on reconnect if the connection is lost. Returns the cancel function. */
export function waitToAskAgain(listener: () => void, pause: number): () => void {
  const stop = subscribeToConnectionReturn(listener);
  const end = setTimeout(() => {
    if (!isLost) listener();
  }, pause);
  return () => {
    stop();
    clearTimeout(end);
  };
}

function noteLoss() {
  if (isLost) return;
  isLost = true;
  delay = FIRST_DELAY;
  lookLater();
}

function tellReturn() {
  isLost = false;
  clearTimeout(timer);
  timer = undefined;
  for (const listener of [...listeners]) listener();
}

function lookLater() {
  if (listeners.size === 0) return;
  timer ??= setTimeout(look, delay);
}

function look() {
  timer = undefined;
  if (listeners.size === 0) return;
  const address = `${urlApi}/mobile/v1.0/version${query({ networkRef: buildSettings.networkId, versionCode: device.buildNumber })}`;
  const tell = () => {
    // Another request may have succeeded first.
    if (isLost) tellReturn();
  };
  const lookAgain = () => {
    delay = Math.min(2 * delay, LONGEST_DELAY);
    lookLater();
  };
  fetchInTime(address, {}, TIME_LIMIT, readAnswer).then(tell, lookAgain);
}
