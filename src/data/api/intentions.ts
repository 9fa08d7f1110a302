import { isSameId } from '@/data/helpers/ids';
import { isAsSeen } from '@/data/helpers/sameness';
import type { Intention } from '@/data/records/intention';
import { DRAFT_ARRIVED } from '@/data/store/actions/drafts';
import { INTENTION_START, INTENTIONS_END } from '@/data/store/actions/intentions';
import { getDraftKey } from '@/data/store/slices/draftsReducers';
import { isIntentionCurrent } from '@/data/store/slices/intentionsReducers';
import { createTimeId } from '@/platform/randomId';
import { getRefusal, isFailureKnown } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import { readJson } from './json';
import type { ApiRequest } from './requests';
import { getServerTime, isMadeSince } from './serverClock';
import { getSession } from './session';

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
export function startIntention(subject: string, request = '', screen?: string): Intention {
  const open = getOpenIntentions(subject).find((intention) => intention.request === request);
  if (open) return open;
  const session = getSession();
  const userRef = session?.getState().settingsReducers.settings.userRef;
  const intention = { key: createTimeId(), subject, request, screen, userRef, date: getServerTime() };
  session?.dispatch(INTENTION_START({ intention }));
  return intention;
}

/** Once it is known what has become of them. */
export const endIntentions = (intentions: Intention[]) =>
  intentions.length > 0 && getSession()?.dispatch(INTENTIONS_END({ keys: intentions.map(({ key }) => key) }));

/** Those whose answers may still come. */
const onTheirWay = new Set<string>();

/** The screens that are open, by their ids. The one on top comes last. */
let screens: readonly string[] = [];
/** The keys of what was sent from a screen that has closed since, though another like it may be open by now. */
const left = new Set<string>();

export const noteScreens = (ids: readonly string[]) => {
  screens = ids;
  for (const { key, screen } of getIntentions()) if (screen && !ids.includes(screen)) left.add(key);
};

const isLeft = ({ key }: Intention) => left.has(key) && !onTheirWay.has(key);

/**
 * Whoever has left the screen, and is told after that how things stand, has seen what became of their wish: to want the
 * same again is something new. Call it with a question, and what it gives with the answer.
 */
export function watchLeftIntentions(): (answer: ApiResponse) => void {
  const asked = getIntentions().filter(isLeft);
  return (answer) => endIntentions(asked.filter((intention) => isLeft(intention) && isSeen(intention, answer)));
}

/** Whether a record may be what was wanted. Not every server says when one was made, and by whom. */
export const isMadeFor = ({ date, userRef }: Intention, made: { createDate?: string; userRef?: string }) =>
  (!made.createDate || isMadeSince(made.createDate, date)) && (!made.userRef || isSameId(made.userRef, userRef));

/** What was written there waits to be sent again, unless the answer shows that it has arrived: then its form begins anew. */
function isSeen(intention: Intention, answer: ApiResponse): boolean {
  const { screen = '', userRef } = intention;
  const session = getSession();
  const key = getDraftKey(screen, userRef);
  const draft = session?.getState().draftsReducers.drafts.find((each) => each.key === key);
  if (!draft) return !screens.includes(screen);
  const { edited } = readJson<{ edited: object }>(draft.text);
  const isArrived = (record?: object) =>
    record !== undefined && isAsSeen(edited, record) && isMadeFor(intention, record);
  if (!Object.values(answer.json<object>()).flat().some(isArrived)) return false;
  session?.dispatch(DRAFT_ARRIVED({ key }));
  return true;
}

/**
 * Sends something that changes what the server has. `isRead` says that the answer tells more than that it is done: then it
 * counts once it has been read whole. Where a connection breaks, Android gives half an answer for a whole one.
 */
export async function fetchChange({ path, options = {}, once }: ApiRequest, isRead = false): Promise<ApiResponse> {
  if (!once) return fetchApi(path, options);
  const intention = once === true ? startIntention(path, options.body, screens.at(-1)) : once;
  const { key } = intention;
  onTheirWay.add(key);
  try {
    const response = await fetchApi(path, { ...options, headers: { ...options.headers, 'Idempotency-Key': key } });
    if (isRead && response.ok) response.json();
    if (response.ok || isFailureKnown(getRefusal(response))) endIntentions([intention]);
    return response;
  } finally {
    onTheirWay.delete(key);
  }
}
