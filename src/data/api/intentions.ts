import { DAY } from '@/data/helpers/durations';
import type { Intention } from '@/data/records/intention';
import { INTENTION_START, INTENTIONS_END } from '@/data/store/actions/intentions';
import { isIntentionCurrent } from '@/data/store/slices/intentionsReducers';
import { createTimeId } from '@/platform/randomId';
import { getRefusal, isFailureKnown } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import type { ApiRequest } from './requests';
import { getServerTime } from './serverClock';
import { getSession, watchSession } from './session';

/*
 * Whoever hears nothing can't know whether the server has done what they wanted. So each intention has a key that goes
 * with its request, and is kept until the end is known: the server acts once for a key, and answers the same each time,
 * unless that was taken back since.
 */

const getIntentions = () => getSession()?.getState().intentionsReducers.intentions.filter(isIntentionCurrent) ?? [];

/** What was wanted of a subject, and has no end that anybody knows of. */
export const getOpenIntentions = (subject: string): Intention[] =>
  getIntentions().filter((intention) => intention.subject === subject);

/** Goes on with what is wanted again, or begins something new. */
export function startIntention(subject: string, request = ''): Intention {
  const open = getOpenIntentions(subject).find((intention) => intention.request === request);
  if (open) return open;
  const session = getSession();
  const userRef = session?.getState().settingsReducers.settings.userRef;
  const intention = { key: createTimeId(), subject, request, userRef, date: getServerTime() };
  session?.dispatch(INTENTION_START({ intention }));
  return intention;
}

/** Once it is known what has become of them. */
export const endIntentions = (intentions: Intention[]) =>
  intentions.length > 0 && getSession()?.dispatch(INTENTIONS_END({ keys: intentions.map(({ key }) => key) }));

interface Wish {
  key: string;
  date: number;
  /** Where its sender has heard nothing. While it is on its way, nobody can know how it ended. */
  screen?: string;
}

/** What is sent without a screen that looks for it, by who wants what. */
const wishes = new Map<string, Wish>();

/** The screens that are open, by their keys. The one on top comes last. */
let screens: readonly string[] = [];

export const noteScreens = (keys: readonly string[]) => {
  screens = keys;
};

function startWish(path: string, body = '') {
  const id = JSON.stringify([watchSession().asker, path, body]);
  const open = wishes.get(id);
  const { key, date } = open && open.date > Date.now() - DAY ? open : { key: createTimeId(), date: Date.now() };
  const screen = screens.at(-1);
  wishes.set(id, { key, date });
  const end = (isKnown: boolean) => (isKnown ? wishes.delete(id) : wishes.set(id, { key, date, screen }));
  return { key, end };
}

/**
 * Whoever has left the screen, and is told after that how things stand, has seen what became of their wish: to want the
 * same again is something new. Call it with a question, and what it gives with the answer.
 */
export function watchWishes(): () => void {
  const left = [...wishes].filter(([, { screen }]) => screen && !screens.includes(screen));
  return () => {
    for (const [id, wish] of left) if (wishes.get(id) === wish) wishes.delete(id);
  };
}

/**
 * Sends something that changes what the server has. `isRead` says that the answer tells more than that it is done: then it
 * counts once it has been read whole. Where a connection breaks, Android gives half an answer for a whole one.
 */
export async function fetchChange({ path, options = {}, once }: ApiRequest, isRead = false): Promise<ApiResponse> {
  if (!once) return fetchApi(path, options);
  const { key, end } =
    once === true
      ? startWish(path, options.body)
      : { key: once.key, end: (isKnown: boolean) => isKnown && endIntentions([once]) };
  const headers = { ...options.headers, 'Idempotency-Key': key };
  let isKnown = false;
  try {
    const response = await fetchApi(path, { ...options, headers });
    if (isRead && response.ok) response.json();
    isKnown = response.ok || isFailureKnown(getRefusal(response));
    return response;
  } finally {
    end(isKnown);
  }
}
