import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type SetStateAction, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { getSentOf, heldDrafts } from '@/data/api/intentions';
import { readJson } from '@/data/api/json';
import { getServerTime } from '@/data/api/serverClock';
import { getSession, watchSession } from '@/data/api/session';
import { getScreenId } from '@/data/helpers/screenId';
import type { Draft } from '@/data/records/draft';
import { useSelectorUserRef } from '@/data/selectors/user';
import { DRAFT_DROP, DRAFT_KEEP } from '@/data/store/actions/drafts';
import { useAppSelector } from '@/data/store/hooks';
import { createTimeId } from '@/platform/randomId';
import { useIsMounted } from './useIsMounted';

const getDrafts = () => getSession()?.getState().draftsReducers.drafts ?? [];
const findDraft = (key: string) => getDrafts().find((draft) => draft.key === key);
const findText = (key: string) => findDraft(key)?.text;

/** Goes on with what the viewer has written in this form, or begins something new. Nobody else gets to read it. */
function openDraft(form: string) {
  const userRef = watchSession().asker;
  const isOpen = (draft: Draft) => draft.form === form && draft.userRef === userRef && !heldDrafts.has(draft.key);
  const key = getDrafts().findLast(isOpen)?.key ?? createTimeId();
  return { key, form, userRef };
}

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
    heldDrafts.add(key);
    return () => void (isSending.current || heldDrafts.delete(key));
  }, [key]);

  const putAway = useEffectEvent((action: { type: string; target?: string }) => {
    // Only `useCloseScreen` resets the routes around the dialog. The browser's back button resets those of a `target`.
    const isCloseButton = action.type === 'RESET' && !action.target;
    if (!isCloseButton || watchSession().asker !== userRef) return;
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
    if (!isMounted.current) heldDrafts.delete(key);
    return sending;
  };
}

/**
 * The content of a form on a page, and the key of its draft. It is kept until it was sent, or its writer has emptied the
 * form. The page stays when people sign in and out: each finds their own. A guest who signs in while writing goes on with
 * that. `isEmpty` is for a form that holds more than its writer has typed: nobody comes back to that alone.
 */
export function useDraftState<Content>(form: string, blank: Content, isEmpty = (_: Content) => false) {
  const userRef = useSelectorUserRef();
  const [draft, setDraft] = useState(() => openDraft(form));
  const { key } = draft;
  const text = useAppSelector(() => findText(key));
  const read = (kept: string | undefined) => (kept === undefined ? blank : readJson<Content>(kept));
  const content = read(text);

  if (draft.userRef !== userRef)
    setDraft(draft.userRef || text === undefined ? openDraft(form) : { ...draft, userRef });
  // The next guest may be somebody else.
  const leave = useEffectEvent(() => (userRef && !isEmpty(content)) || storeDraft(draft, undefined));
  useEffect(() => () => void leave(), []);

  const setContent = (change: SetStateAction<Content>) => {
    const next = change instanceof Function ? change(read(findText(key))) : change;
    const written = JSON.stringify(next);
    storeDraft(draft, written === JSON.stringify(blank) ? undefined : written);
  };
  return [content, setContent, key] as const;
}
