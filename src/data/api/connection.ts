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
/** The requests that went unanswered the last time that they were sent. */
const unanswered = new Set<string>();
let isLost = false;
let delay = FIRST_DELAY;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Follows a request to the server: without any answer the connection counts as lost. From then on the app looks whether
 * it is back, for as long as somebody waits for that. A request that goes unanswered again, though others did not, says
 * nothing of the connection.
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

/** What the server answered. Where a Wi-Fi sends its login page instead, the server was not reached. */
export async function readAnswer(response: Response): Promise<string> {
  const text = await response.text();
  if (response.ok && /^\s*</.test(text)) throw new TypeError('A web page in the place of an answer');
  return text;
}

/** Calls the listener whenever the connection is back; the function that comes back ends that. */
export function subscribeToConnectionReturn(listener: () => void): () => void {
  listeners.add(listener);
  if (isLost) lookLater();
  return () => void listeners.delete(listener);
}

/** The same for who waits with something that has failed: where the connection is there, the pause is all they wait for. */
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
  // Whoever waited may have gone since.
  if (listeners.size === 0) return;
  const address = `${urlApi}/mobile/v1.0/version${query({ networkRef: buildSettings.networkId, versionCode: device.buildNumber })}`;
  const tell = () => {
    // Another request may have told it meanwhile.
    if (isLost) tellReturn();
  };
  const lookAgain = () => {
    delay = Math.min(2 * delay, LONGEST_DELAY);
    lookLater();
  };
  fetchInTime(address, {}, TIME_LIMIT, readAnswer).then(tell, lookAgain);
}
