import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { UNCONFIRMED_REQUEST_ADD, UNCONFIRMED_REQUESTS_REMOVE } from '@/data/store/actions/unconfirmedRequests';
import { isUnconfirmedRequestCurrent } from '@/data/store/slices/unconfirmedRequestsReducers';
import { createTimeBasedId } from '@/platform/randomId';
import { createErrorFromResponse, hasCertainlyFailed } from './apiError';
import { draftsInUse } from './draftsInUse';
import { type ApiResponse, fetchApi } from './fetchApi';
import { findCreatedRecord } from './findCreatedRecord';
import type { ApiRequest } from './requests';
import { getServerTime } from './serverClock';
import { getAppStore } from './session';
import { SilentError } from './silentError';

/*
 * An unconfirmed request is a mutation whose outcome is unknown, because there is no response. It is stored until the
 * outcome is known, even if its screen closes or the app restarts. Its `key` is the `Idempotency-Key`: if the user
 * sends the same again, the server returns the first response instead of processing it twice, unless the result was
 * undone since.
 */

const getUnconfirmedRequests = () =>
  getAppStore()?.getState().unconfirmedRequestsReducers.unconfirmedRequests.filter(isUnconfirmedRequestCurrent) ?? [];

export const hasUnconfirmedRequests = () => getUnconfirmedRequests().length > 0;

export const getUnconfirmedRequestsBySubject = (subject: string): UnconfirmedRequest[] =>
  getUnconfirmedRequests().filter((unconfirmedRequest) => unconfirmedRequest.subject === subject);

/** Returns the unconfirmed requests that were sent from a draft. */
export const getUnconfirmedRequestsByDraft = (draftKey: string): UnconfirmedRequest[] =>
  getUnconfirmedRequests().filter(({ draft }) => draft === draftKey);

/** Returns the unconfirmed request with the same subject and content, for a retry, or creates a new one. */
export function storeUnconfirmedRequest(
  subject: string,
  request = '',
  from: Pick<UnconfirmedRequest, 'draft' | 'screen'> = {},
): UnconfirmedRequest {
  const store = getAppStore();
  const userRef = store?.getState().settingsReducers.settings.userRef;
  const open = getUnconfirmedRequestsBySubject(subject).find(
    (unconfirmedRequest) => unconfirmedRequest.request === request,
  );
  const wanted = open ?? { key: createTimeBasedId(), subject, request, userRef, date: getServerTime() };
  const unconfirmedRequest = { ...wanted, ...from };
  store?.dispatch(UNCONFIRMED_REQUEST_ADD({ unconfirmedRequest }));
  return unconfirmedRequest;
}

/** Call this once the outcome is known. `isMade` also deletes the drafts, except those that were edited since. */
export const removeUnconfirmedRequests = (unconfirmedRequests: UnconfirmedRequest[], isMade = false) =>
  unconfirmedRequests.length > 0 &&
  getAppStore()?.dispatch(UNCONFIRMED_REQUESTS_REMOVE({ keys: unconfirmedRequests.map(({ key }) => key), isMade }));

/**
 * Stores a request until its outcome is known. If a retry has finished first, throws a `SilentError` instead of
 * the failure. `getFailure` returns the error if `sending` resolves with an error response.
 */
export async function trackOutcome<Result>(
  unconfirmedRequest: UnconfirmedRequest,
  sending: Promise<Result>,
  getFailure: (response: Result) => unknown = () => undefined,
): Promise<Result> {
  const failure = await sending.then(getFailure, (error) => error);
  const isOver = getAppStore() && !getUnconfirmedRequests().some(({ key }) => key === unconfirmedRequest.key);
  if (!failure) removeUnconfirmedRequests([unconfirmedRequest], true);
  else if (isOver) throw new SilentError();
  else if (hasCertainlyFailed(failure)) removeUnconfirmedRequests([unconfirmedRequest]);
  return sending;
}

/** Keys of requests in flight. */
const keysInFlight = new Set<string>();

/**
 * Sends a mutation. With `once`, the request is stored until its outcome is known. Pass `isRead` if the caller reads the
 * response: a truncated one is then treated as lost, because `fetch` on Android resolves even if the connection breaks.
 */
export function sendMutation({ path, options = {}, once }: ApiRequest, needsBody = false): Promise<ApiResponse> {
  if (!once) return fetchApi(path, options);
  const unconfirmedRequest =
    once === true ? storeUnconfirmedRequest(path, options.body, { screen: getTopScreenKey() }) : once;
  const { key } = unconfirmedRequest;
  const headers = { ...options.headers, 'Idempotency-Key': key };
  const sending = fetchApi(path, { ...options, headers }).then((response) => {
    if (needsBody && response.ok) response.json();
    return response;
  });
  keysInFlight.add(key);
  return trackOutcome(unconfirmedRequest, sending, (response) =>
    response.ok ? undefined : createErrorFromResponse(response),
  ).finally(() => keysInFlight.delete(key));
}

/** Keys of the open screens, the topmost last. */
let openScreens: readonly string[] = [];

export const getTopScreenKey = () => openScreens.at(-1);

export const setOpenScreens = (keys: readonly string[]) => {
  openScreens = keys;
};

const isFormClosed = ({ key, draft, screen }: UnconfirmedRequest) =>
  !keysInFlight.has(key) &&
  (draft ? !draftsInUse.get().includes(draft) : screen !== undefined && !openScreens.includes(screen));

/**
 * Ends unconfirmed requests once the user can see their outcome: the form has closed, and data was fetched since.
 * Sending the same again is then a new request, not a retry. Call this before a GET request, and the returned function
 * with the response.
 */
export function trackVisibleOutcomes(): (response: ApiResponse) => void {
  const asked = getUnconfirmedRequests().filter(isFormClosed);
  return (response) =>
    removeUnconfirmedRequests(
      // Keep requests that were sent again since: their entries have been replaced.
      getUnconfirmedRequests().filter(
        (unconfirmedRequest) =>
          asked.includes(unconfirmedRequest) &&
          isFormClosed(unconfirmedRequest) &&
          isOutcomeInResponse(unconfirmedRequest, response),
      ),
      true,
    );
}

/** Requests from a draft only end if the response contains their record, and if the draft was not edited since. */
function isOutcomeInResponse(unconfirmedRequest: UnconfirmedRequest, response: ApiResponse): boolean {
  if (!unconfirmedRequest.draft) return true;
  const draft = getAppStore()
    ?.getState()
    .draftsReducers.drafts.find(({ key }) => key === unconfirmedRequest.draft);
  return (
    (!draft || draft.sent === unconfirmedRequest.key) &&
    findCreatedRecord(unconfirmedRequest, response.json()) !== undefined
  );
}
