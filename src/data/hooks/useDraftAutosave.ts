import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type SetStateAction, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { draftsInUse, markDraftInUse, unmarkDraftInUse } from '@/data/api/draftsInUse';
import { parseJsonWithoutNulls } from '@/data/api/json';
import { refetchPages } from '@/data/api/pageRefetches';
import { getServerTime } from '@/data/api/serverClock';
import { captureSession, getAppStore } from '@/data/api/session';
import { SilentError } from '@/data/api/silentError';
import { getUnconfirmedRequestsByDraft } from '@/data/api/unconfirmedRequests';
import { getScreenId } from '@/data/hooks/screenId';
import type { Draft } from '@/data/records/draft';
import { useSelectorUserRef } from '@/data/selectors/user';
import { DRAFT_DELETE, DRAFT_SAVE } from '@/data/store/actions/drafts';
import { useAppSelector } from '@/data/store/hooks';
import { createTimeBasedId } from '@/platform/randomId';
import { useIsMounted } from './useIsMounted';
import { useObservableValue } from './useObservable';

const getDrafts = () => getAppStore()?.getState().draftsReducers.drafts ?? [];
const findDraft = (key: string) => getDrafts().find((draft) => draft.key === key);
const getDraftText = (key: string) => findDraft(key)?.text;

/** Returns the user's latest draft of a form, except drafts that an open form uses. */
function findUnusedDraft(form: string, inUse = draftsInUse.get()): Draft | undefined {
  const { userRef } = captureSession();
  return getDrafts().findLast(
    ({ key, ...draft }) => draft.form === form && draft.userRef === userRef && !inUse.includes(key),
  );
}

/** Continues the user's latest draft of a form, or creates a new one. */
const findOrCreateDraft = (form: string) => ({
  key: findUnusedDraft(form)?.key ?? createTimeBasedId(),
  form,
  userRef: captureSession().userRef,
});

/** Skips unchanged text, because saving the draft would remove its `sent` key. */
function storeDraft(draft: Omit<Draft, 'date' | 'text'>, text: string | undefined) {
  const { key } = draft;
  if (text === getDraftText(key)) return;
  getAppStore()?.dispatch(
    text === undefined ? DRAFT_DELETE({ key }) : DRAFT_SAVE({ draft: { ...draft, text, date: getServerTime() } }),
  );
}

/** Returns the draft of a dialog, as it was when the dialog opened. `useDraftAutosave` stores the changes. */
export function useInitialDraft<Content>() {
  const form = getScreenId(useContext(NavigationRouteContext));
  const [opened] = useState(() => {
    const draft = findOrCreateDraft(form);
    const { text, sent: sentKey } = findDraft(draft.key) ?? {};
    const unconfirmed = getUnconfirmedRequestsByDraft(draft.key);
    return {
      draft,
      content: text ? parseJsonWithoutNulls<Content>(text) : undefined,
      isUnconfirmed: unconfirmed.length > 0,
      /** Whether the current text was sent, not an earlier version. */
      isSent: unconfirmed.some(({ key }) => key === sentKey),
    };
  });
  return opened;
}

/**
 * Action that React Navigation dispatches when the user swipes a dialog away, or taps the back button of Android or the
 * browser. The close button dispatches the other of these two actions.
 */
const closeGestureAction = Platform.select({ ios: 'POP', default: 'GO_BACK' });

/**
 * Stores the draft of a dialog until it was sent, or until the user closes the dialog with its close button. A swipe, a
 * push notification, a link or the end of the session keeps the draft. Returns the function that sends it: if that fails
 * after the dialog was closed, the next dialog starts with the draft. While it is being sent, the next dialog doesn't
 * restore it.
 */
export function useDraftAutosave(draft: ReturnType<typeof findOrCreateDraft>, content: object | undefined) {
  const { key, userRef } = draft;
  const text = content && JSON.stringify(content);
  const isDiscarded = useRef(false);
  const isSending = useRef(false);
  const isMounted = useIsMounted();
  useEffect(() => {
    if (!isDiscarded.current) storeDraft(draft, text);
  }, [draft, text]);

  useEffect(() => {
    markDraftInUse(key);
    return () => void (isSending.current || unmarkDraftInUse(key));
  }, [key]);

  const discard = useEffectEvent((action: { type: string }) => {
    const isKept = action.type === 'NAVIGATE' || action.type === closeGestureAction;
    if (isKept || captureSession().userRef !== userRef) return;
    isDiscarded.current = true;
    if (!isSending.current) storeDraft(draft, undefined);
  });
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('beforeRemove', ({ data }) => discard(data.action)), [navigation]);

  return async <Result>(send: () => Promise<Result>): Promise<Result> => {
    isSending.current = true;
    const sending = send();
    await sending.then(
      () => storeDraft(draft, undefined),
      () => undefined,
    );
    isSending.current = false;
    if (!isMounted.current) unmarkDraftInUse(key);
    return sending;
  };
}

/**
 * The draft of a form on a page, such as a comment. It is stored until it is sent or emptied. Users only see their own
 * drafts, and a guest who signs in keeps theirs. When the page closes, a draft is deleted if `isEmpty` returns true: for
 * forms whose content isn't only typed text.
 */
export function useDraftState<Content>(form: string, blank: Content, isEmpty = (_: Content) => false) {
  const userRef = useSelectorUserRef();
  const isMounted = useIsMounted();
  const held = useObservableValue(draftsInUse);
  const read = (text: string | undefined) => (text === undefined ? blank : parseJsonWithoutNulls<Content>(text));
  const content = read(useAppSelector(() => findUnusedDraft(form, held)?.text));
  const isSending = useAppSelector(() =>
    getDrafts().some((draft) => draft.form === form && draft.userRef === userRef && held.includes(draft.key)),
  );

  // Deletes the draft of a guest, because the next guest may be another person.
  const leave = useEffectEvent(() => (userRef && !isEmpty(content)) || storeDraft(findOrCreateDraft(form), undefined));
  useEffect(() => () => void leave(), []);

  const setContent = (change: SetStateAction<Content>) => {
    const draft = findOrCreateDraft(form);
    const next = change instanceof Function ? change(read(getDraftText(draft.key))) : change;
    const written = JSON.stringify(next);
    storeDraft({ ...draft, isEmpty: isEmpty(next) }, written === JSON.stringify(blank) ? undefined : written);
  };

  /**
   * Sends the draft, and clears the form. If the request fails, restores the draft, but only once the form is empty: the
   * user may have started a new draft. Throws a `SilentError` if the form shows the restored draft.
   */
  const send = async <Result>(request: (content: Content, draft: string) => Promise<Result>): Promise<Result> => {
    const { key } = findOrCreateDraft(form);
    markDraftInUse(key);
    const sending = request(read(getDraftText(key)), key);
    await sending.catch(() => undefined);
    unmarkDraftInUse(key);
    const isBack = isMounted.current && findUnusedDraft(form)?.key === key;
    if (!isBack) return sending;
    refetchPages();
    throw new SilentError();
  };

  return { content, setContent, send, isSending };
}
