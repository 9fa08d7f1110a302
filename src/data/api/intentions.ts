import type { Intention } from '@/data/records/intention';
import { INTENTION_START, INTENTIONS_END } from '@/data/store/actions/intentions';
import { isIntentionCurrent } from '@/data/store/slices/intentionsReducers';
import { createTimeId } from '@/platform/randomId';
import { getRefusal, isFailureKnown } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import { findMade } from './findSent';
import type { ApiRequest } from './requests';
import { getServerTime } from './serverClock';
import { getSession } from './session';
import { SilentError } from './silentError';

/*
 * Whoever hears nothing can't know whether the server has done what they wanted. So what is sent is remembered, here and
 * nowhere else, until its end is known, whatever becomes of its screen. Each intention has a key that goes with its
 * request: the server acts once for a key, and answers the same each time, unless that was taken back since.
 */

const getIntentions = () => getSession()?.getState().intentionsReducers.intentions.filter(isIntentionCurrent) ?? [];

/** What was wanted of a subject, and has no end that anybody knows of. */
export const getOpenIntentions = (subject: string): Intention[] =>
  getIntentions().filter((intention) => intention.subject === subject);

/** What was sent of a draft, and may have arrived though nobody has heard so. */
export const getSentOf = (draftKey: string): Intention[] => getIntentions().filter(({ draft }) => draft === draftKey);

/** Goes on with what is wanted again, or begins something new. */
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

/** Once it is known what has become of them. What was made is no draft any more. */
export const endIntentions = (intentions: Intention[], isMade = false) =>
  intentions.length > 0 && getSession()?.dispatch(INTENTIONS_END({ keys: intentions.map(({ key }) => key), isMade }));

/**
 * Remembers what is being sent until its end is known. A failure after that is the end of an older try: whoever has sent
 * the same again hears of that alone. `getFailure` is for answers that may be refusals.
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

/** The keys of what has no answer yet. */
const onTheirWay = new Set<string>();

/**
 * Sends something that changes what the server has. `isRead` says that the answer tells more than that it is done: then it
 * counts once it has been read whole. Where a connection breaks, Android gives half an answer for a whole one.
 */
export function fetchChange({ path, options = {}, once }: ApiRequest, isRead = false): Promise<ApiResponse> {
  if (!once) return fetchApi(path, options);
  const intention = once === true ? startIntention(path, options.body, { screen: screens.at(-1) }) : once;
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

/** The keys of the screens that are open. The one on top comes last. */
let screens: readonly string[] = [];

export const noteScreens = (keys: readonly string[]) => {
  screens = keys;
};

/** The keys of drafts that a dialog has: it is open, or was closed while it sent them. */
export const heldDrafts = new Set<string>();

const isLeft = ({ key, draft, screen }: Intention) =>
  !onTheirWay.has(key) && (screen ? !screens.includes(screen) : draft !== undefined && !heldDrafts.has(draft));

/**
 * Whoever has left the place where they sent something, and is told after that how things stand, sees there what became of
 * it: to want the same again is something new. Call it with a question, and what it gives with the answer.
 */
export function watchLeftIntentions(): (answer: ApiResponse) => void {
  const asked = getIntentions().filter(isLeft);
  return (answer) =>
    endIntentions(
      asked.filter((intention) => isLeft(intention) && isSeen(intention, answer)),
      true,
    );
}

/** What can be looked for has to be there. Who has written on meanwhile sends that in its place. */
function isSeen(intention: Intention, answer: ApiResponse): boolean {
  if (!intention.draft) return true;
  const draft = getSession()
    ?.getState()
    .draftsReducers.drafts.find(({ key }) => key === intention.draft);
  return (!draft || draft.sent === intention.key) && findMade(intention, answer.json()) !== undefined;
}
