import type { Intention } from '@/data/records/intention';
import { INTENTION_START, INTENTIONS_END } from '@/data/store/actions/intentions';
import { isIntentionCurrent } from '@/data/store/slices/intentionsReducers';
import { createTimeId } from '@/platform/randomId';
import { getRefusal, isFailureKnown } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import { findMade } from './findSent';
import { heldDrafts } from './heldDrafts';
import type { ApiRequest } from './requests';
import { getServerTime } from './serverClock';
import { getSession } from './session';
import { SilentError } from './silentError';

/*
 * An `Intention` is an unconfirmed request: a mutation whose outcome is unknown, because there is no response. It is
 * stored until the outcome is known, even if its screen closes or the app restarts. Its `key` is the `Idempotency-Key`:
 * if the user sends the same again, the server returns the first response instead of processing it twice, unless the
 * result was undone since.
 */

const getIntentions = () => getSession()?.getState().intentionsReducers.intentions.filter(isIntentionCurrent) ?? [];

export const getOpenIntentions = (subject: string): Intention[] =>
  getIntentions().filter((intention) => intention.subject === subject);

/** Returns the unconfirmed requests that were sent from a draft. */
export const getSentOf = (draftKey: string): Intention[] => getIntentions().filter(({ draft }) => draft === draftKey);

/** Returns the unconfirmed request with the same subject and content, for a retry, or creates a new one. */
export function startIntention(
  subject: string,
  request = '',
  from: Pick<Intention, 'draft' | 'screen'> = {},
): Intention {
  const session = getSession();
  const userRef = session?.getState().settingsReducers.settings.userRef;
  const open = getOpenIntentions(subject).find((intention) => intention.request === request);
  const wanted = open ?? { key: createTimeId(), subject, request, userRef, date: getServerTime() };
  const intention = { ...wanted, ...from };
  session?.dispatch(INTENTION_START({ intention }));
  return intention;
}

/** Call this once the outcome is known. `isMade` also deletes the drafts, except those that were edited since. */
export const endIntentions = (intentions: Intention[], isMade = false) =>
  intentions.length > 0 && getSession()?.dispatch(INTENTIONS_END({ keys: intentions.map(({ key }) => key), isMade }));

/**
 * Stores a request until its outcome is known. If a retry has finished first, throws a `SilentError` instead of
 * the failure. `getFailure` returns the error if `sending` resolves with an error response.
 */
export async function remember<Answer>(
  intention: Intention,
  sending: Promise<Answer>,
  getFailure: (answer: Answer) => unknown = () => undefined,
): Promise<Answer> {
  const failure = await sending.then(getFailure, (error) => error);
  const isOver = getSession() && !getIntentions().some(({ key }) => key === intention.key);
  if (!failure) endIntentions([intention], true);
  else if (isOver) throw new SilentError();
  else if (isFailureKnown(failure)) endIntentions([intention]);
  return sending;
}

/** Keys of requests in flight. */
const onTheirWay = new Set<string>();

/**
 * Sends a mutation. With `once`, it is stored until its outcome is known. With `isRead`, a truncated response counts
 * as lost: on Android, `fetch` resolves with one if the connection breaks.
 */
export function fetchChange({ path, options = {}, once }: ApiRequest, isRead = false): Promise<ApiResponse> {
  if (!once) return fetchApi(path, options);
  const intention = once === true ? startIntention(path, options.body, { screen: getScreen() }) : once;
  const { key } = intention;
  const headers = { ...options.headers, 'Idempotency-Key': key };
  const sending = fetchApi(path, { ...options, headers }).then((response) => {
    if (isRead && response.ok) response.json();
    return response;
  });
  onTheirWay.add(key);
  return remember(intention, sending, (response) => (response.ok ? undefined : getRefusal(response))).finally(() =>
    onTheirWay.delete(key),
  );
}

/** Keys of the open screens, the topmost last. */
let screens: readonly string[] = [];

export const getScreen = () => screens.at(-1);

export const noteScreens = (keys: readonly string[]) => {
  screens = keys;
};

const isLeft = ({ key, draft, screen }: Intention) =>
  !onTheirWay.has(key) &&
  (draft ? !heldDrafts.get().includes(draft) : screen !== undefined && !screens.includes(screen));

/**
 * Ends unconfirmed requests once the user can see their outcome: the form has closed, and data was fetched since.
 * Sending the same again is then a new request, not a retry. Call this before a GET request, and the returned function
 * with the response.
 */
export function watchLeftIntentions(): (answer: ApiResponse) => void {
  const asked = getIntentions().filter(isLeft);
  return (answer) =>
    endIntentions(
      asked.filter((intention) => isLeft(intention) && isSeen(intention, answer)),
      true,
    );
}

/** Requests from a draft only end if the response contains their record, and if the draft was not edited since. */
function isSeen(intention: Intention, answer: ApiResponse): boolean {
  if (!intention.draft) return true;
  const draft = getSession()
    ?.getState()
    .draftsReducers.drafts.find(({ key }) => key === intention.draft);
  return (!draft || draft.sent === intention.key) && findMade(intention, answer.json()) !== undefined;
}
