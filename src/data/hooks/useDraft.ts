import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type SetStateAction, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { heldDrafts, holdDraft, releaseDraft } from '@/data/api/heldDrafts';
import { getSentOf } from '@/data/api/intentions';
import { readJson } from '@/data/api/json';
import { refetchPages } from '@/data/api/pageRefetches';
import { getServerTime } from '@/data/api/serverClock';
import { getSession, watchSession } from '@/data/api/session';
import { SilentError } from '@/data/api/silentError';
import { getScreenId } from '@/data/helpers/screenId';
import type { Draft } from '@/data/records/draft';
import { useSelectorUserRef } from '@/data/selectors/user';
import { DRAFT_DROP, DRAFT_KEEP } from '@/data/store/actions/drafts';
import { useAppSelector } from '@/data/store/hooks';
import { createTimeId } from '@/platform/randomId';
import { useIsMounted } from './useIsMounted';
import { useObserved } from './useObservable';

const getDrafts = () => getSession()?.getState().draftsReducers.drafts ?? [];
const findDraft = (key: string) => getDrafts().find((draft) => draft.key === key);
const findText = (key: string) => findDraft(key)?.text;

/** Returns the user's latest draft of a form, except those that are held. */
function findOpenDraft(form: string, held = heldDrafts.get()): Draft | undefined {
  const { asker } = watchSession();
  return getDrafts().findLast(
    ({ key, ...draft }) => draft.form === form && draft.userRef === asker && !held.includes(key),
  );
}

/** Continues the user's latest draft of a form, or creates a new one. */
const openDraft = (form: string) => ({
  key: findOpenDraft(form)?.key ?? createTimeId(),
  form,
  userRef: watchSession().asker,
});

/** What has not changed goes on saying what was sent of it. */
function storeDraft(draft: ReturnType<typeof openDraft>, text: string | undefined) {
  const { key } = draft;
  if (text === findText(key)) return;
  getSession()?.dispatch(
    text === undefined ? DRAFT_DROP({ key }) : DRAFT_KEEP({ draft: { ...draft, text, date: getServerTime() } }),
  );
}

/** The draft of the one form of a dialog, as it begins; `useDraft` keeps what is written there. */
export function useFormDraft<Content>() {
  const form = getScreenId(useContext(NavigationRouteContext));
  const [opened] = useState(() => {
    const draft = openDraft(form);
    const { text, sent: sentKey } = findDraft(draft.key) ?? {};
    const unconfirmed = getSentOf(draft.key);
    return {
      draft,
      content: text ? readJson<Content>(text) : undefined,
      isUnheard: unconfirmed.length > 0,
      /** Whether this very text was sent, not an earlier version. */
      isSent: unconfirmed.some(({ key }) => key === sentKey),
    };
  });
  return opened;
}

/**
 * The action that closes a dialog when the user swipes it away. Its close button dispatches the other one of the two. In
 * browsers both the back gesture and the close button dispatch `GO_BACK`.
 */
const gesture = Platform.select({ ios: 'POP', android: 'GO_BACK' });

/**
 * Stores the draft of a dialog until it was sent, or until the user closes the dialog with its close button. A swipe, a
 * push notification, a link or the end of the session keeps the draft. Returns the function that sends it: if that fails
 * after the dialog was closed, the next dialog starts with the draft. While it is being sent, the next dialog starts empty.
 */
export function useDraft(draft: ReturnType<typeof openDraft>, content: object | undefined) {
  const { key, userRef } = draft;
  const text = content && JSON.stringify(content);
  const isPutAway = useRef(false);
  const isSending = useRef(false);
  const isMounted = useIsMounted();
  useEffect(() => {
    if (!isPutAway.current) storeDraft(draft, text);
  }, [draft, text]);

  useEffect(() => {
    holdDraft(key);
    return () => void (isSending.current || releaseDraft(key));
  }, [key]);

  const putAway = useEffectEvent((action: { type: string }) => {
    const isKept = action.type === 'NAVIGATE' || action.type === gesture;
    if (isKept || watchSession().asker !== userRef) return;
    isPutAway.current = true;
    if (!isSending.current) storeDraft(draft, undefined);
  });
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('beforeRemove', ({ data }) => putAway(data.action)), [navigation]);

  return async <Result>(send: () => Promise<Result>): Promise<Result> => {
    isSending.current = true;
    const sending = send();
    await sending.then(
      () => storeDraft(draft, undefined),
      () => undefined,
    );
    isSending.current = false;
    if (!isMounted.current) releaseDraft(key);
    return sending;
  };
}

/**
 * The draft of a form on a page, such as a comment. It is stored until it was sent or emptied. Each user finds only their
 * own drafts, and a guest who signs in keeps theirs. `isEmpty` is for a form that contains more than the typed text: it is
 * discarded when the page closes with that alone.
 */
export function useDraftState<Content>(form: string, blank: Content, isEmpty = (_: Content) => false) {
  const userRef = useSelectorUserRef();
  const isMounted = useIsMounted();
  const held = useObserved(heldDrafts);
  const read = (text: string | undefined) => (text === undefined ? blank : readJson<Content>(text));
  const content = read(useAppSelector(() => findOpenDraft(form, held)?.text));
  const isSending = useAppSelector(() =>
    getDrafts().some((draft) => draft.form === form && draft.userRef === userRef && held.includes(draft.key)),
  );

  // The next guest may be another person.
  const leave = useEffectEvent(() => (userRef && !isEmpty(content)) || storeDraft(openDraft(form), undefined));
  useEffect(() => () => void leave(), []);

  const setContent = (change: SetStateAction<Content>) => {
    const draft = openDraft(form);
    const next = change instanceof Function ? change(read(findText(draft.key))) : change;
    const written = JSON.stringify(next);
    storeDraft(draft, written === JSON.stringify(blank) ? undefined : written);
  };

  /**
   * Sends the draft, and empties the form meanwhile. If that fails, the draft is back as soon as the form is empty. Throws
   * a `SilentError` if the user sees it there.
   */
  const send = async <Result>(request: (content: Content, draft: string) => Promise<Result>): Promise<Result> => {
    const { key } = openDraft(form);
    holdDraft(key);
    const sending = request(read(findText(key)), key);
    await sending.catch(() => undefined);
    releaseDraft(key);
    const isBack = isMounted.current && findOpenDraft(form)?.key === key;
    if (!isBack) return sending;
    refetchPages();
    throw new SilentError();
  };

  return { content, setContent, send, isSending };
}
