import type { Intention } from '@/data/records/intention';
import type { User } from '@/data/records/user';
import { INTENTION_START, INTENTIONS_END } from '@/data/store/actions/intentions';
import { isIntentionCurrent } from '@/data/store/slices/intentionsReducers';
import { createTimeId } from '@/platform/randomId';
import { type ApiResponse, fetchApi, type RequestOptions } from './fetchApi';
import type { ApiRequest } from './requests';
import { getSession } from './session';

/*
 * Whoever hears nothing can't know whether the server has done what they wanted. So each intention has a key that goes
 * with its request, and is kept until the end is known: the server acts once for a key, and answers the same each time.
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
  const intention = { key: createTimeId(), subject, request, userRef, date: Date.now() };
  session?.dispatch(INTENTION_START({ intention }));
  return intention;
}

/** Once it is known what has become of them. */
export const endIntentions = (intentions: Intention[]) =>
  intentions.length > 0 && getSession()?.dispatch(INTENTIONS_END({ keys: intentions.map(({ key }) => key) }));

/** Sends something that changes what the server has. */
export async function fetchChange({ path, options = {}, once }: ApiRequest): Promise<ApiResponse> {
  if (!once) {
    const response = await fetchApi(path, options);
    if (response.ok && isUndoing(path, options)) endUndoneIntentions(path);
    return response;
  }
  const intention = once === true ? startIntention(path, options.body) : once;
  const headers = { ...options.headers, 'Idempotency-Key': intention.key };
  const response = await fetchApi(path, { ...options, headers });
  // The server, or a proxy in front of it, may have failed half way.
  if (response.status < 500) endIntentions([intention]);
  return response;
}

/** Some things are deleted or cancelled in the server's own words. */
const isUndoing = (path: string, { method }: RequestOptions) =>
  method === 'DELETE' || /\/(delete|cancel_payment)\b/.test(path);

/** Whoever undoes something knows what has become of it: to want the same after that is a new intention. */
const endUndoneIntentions = (path: string) =>
  endIntentions(getIntentions().filter(({ subject }) => getKind(subject) === getKind(path)));

/** "room_bookings" of "/room_bookings/v1.0/b1", and of "/room_bookings/r1". */
const getKind = (path: string) => path.split('/')[1];

/** Clocks differ a little. */
const CLOCK_TOLERANCE = 5000;

/** Whether a record can be what somebody wanted: made since, and by them. */
export const isMadeFor = ({ date, userRef }: Intention, createDate = '', creator?: User) =>
  Date.parse(createDate) > date - CLOCK_TOLERANCE && (!creator || creator.id === userRef);
