import type { Intention } from '@/data/records/intention';
import { INTENTION_START, INTENTIONS_END } from '@/data/store/actions/intentions';
import { isIntentionCurrent } from '@/data/store/slices/intentionsReducers';
import { createTimeId } from '@/platform/randomId';
import { getRefusal, isFailureKnown } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import type { ApiRequest } from './requests';
import { getServerTime } from './serverClock';
import { getSession } from './session';

/*
 * Whoever hears nothing can't know whether the server has done what they wanted. So each intention has a key that goes
 * with its request, and is kept until the end is known: the server acts once for a key, and answers the same each time.
 * Only it can tell which intention has made what somebody deletes or cancels: after that it acts anew for the same key.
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

/**
 * Sends something that changes what the server has. `isRead` says that the answer tells more than that it is done: then it
 * counts once it has been read whole. Where a connection breaks, Android gives half an answer for a whole one.
 */
export async function fetchChange({ path, options = {}, once }: ApiRequest, isRead = false): Promise<ApiResponse> {
  if (!once) return fetchApi(path, options);
  const intention = once === true ? startIntention(path, options.body) : once;
  const headers = { ...options.headers, 'Idempotency-Key': intention.key };
  const response = await fetchApi(path, { ...options, headers });
  if (isRead && response.ok) response.json();
  if (response.ok || isFailureKnown(getRefusal(response))) endIntentions([intention]);
  return response;
}
