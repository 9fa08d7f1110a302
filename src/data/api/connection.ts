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
let isLost = false;
let returnTime = 0;
let delay = FIRST_DELAY;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Follows a request to the server: without any answer the connection counts as lost. From then on the app looks whether
 * it is back, for as long as somebody waits for that.
 */
export async function watchConnection<Answer>(request: Promise<Answer>): Promise<Answer> {
  try {
    const answer = await request;
    // One request may fail again and again while others are answered: whoever waits is told at intervals.
    if (isLost && Date.now() - returnTime > delay) tellReturn();
    return answer;
  } catch (error) {
    if (!isLost) noteLoss();
    throw error;
  }
}

/**
 * Calls the listener whenever the server answers again; the function that comes back ends that. Who waits with something
 * that has failed is told, too, when another request was answered meanwhile.
 */
export function subscribeToConnectionReturn(listener: () => void, hasFailed = false): () => void {
  listeners.add(listener);
  if (isLost) lookLater();
  else if (hasFailed) noteLoss();
  return () => void listeners.delete(listener);
}

function noteLoss() {
  isLost = true;
  // A connection that comes and goes is not asked after all the time.
  delay = Date.now() - returnTime > 2 * LONGEST_DELAY ? FIRST_DELAY : getNextDelay();
  lookLater();
}

const getNextDelay = () => Math.min(2 * delay, LONGEST_DELAY);

function tellReturn() {
  isLost = false;
  returnTime = Date.now();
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
    delay = getNextDelay();
    lookLater();
  };
  fetchInTime(address, {}, TIME_LIMIT, async () => undefined).then(tell, lookAgain);
}
