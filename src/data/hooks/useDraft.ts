import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { readJson } from '@/data/api/json';
import { getServerTime } from '@/data/api/serverClock';
import { getSession, watchSession } from '@/data/api/session';
import { SilentError } from '@/data/api/silentError';
import { isDeepEqual } from '@/data/helpers/deepEqual';
import { getScreenId } from '@/data/helpers/screenId';
import type { Draft } from '@/data/records/draft';
import { useSelectorUserRef } from '@/data/selectors/user';
import { DRAFT_ARRIVED, DRAFT_DROP, DRAFT_KEEP } from '@/data/store/actions/drafts';
import { useAppSelector } from '@/data/store/hooks';
import { getDraftKey } from '@/data/store/slices/draftsReducers';
import { useIsMounted } from './useIsMounted';

const findText = (key: string) =>
  getSession()
    ?.getState()
    .draftsReducers.drafts.find((draft) => draft.key === key)?.text;

/** What a form starts with for somebody who is back. */
export function getDraft<Content>(id: string): Content | undefined {
  const text = findText(getDraftKey(id, watchSession().asker));
  return text ? readJson(text) : undefined;
}

/**
 * Keeps what somebody writes in a dialog, if anything, until it was sent, or put away by closing the dialog. A push, a
 * link and the end of the session close it as well, but put nothing away. Gives what sends it: what fails after the dialog
 * was closed is there again. `onArrived` hears that the server has what the form began with, though the answer got lost.
 */
export function useDraft(content: object | undefined, onArrived: () => void) {
  // The dialog closes with their session.
  const [writer] = useState(() => watchSession().asker);
  const key = getDraftKey(useFormId(), writer);
  const text = content && JSON.stringify(content);
  /** What was there when its writer closed the dialog. Whatever it holds from then on is nobody's. */
  const putAway = useRef<{ text?: string }>(undefined);
  useEffect(() => {
    if (!putAway.current) storeDraft(key, { text, userRef: writer });
  }, [key, text, writer]);

  useArrival(key, onArrived);

  const endWithDialog = useEffectEvent((action: { type: string }) => {
    if (action.type === 'NAVIGATE' || watchSession().asker !== writer) return;
    putAway.current = { text };
    // The draft may be another one by now: of the same dialog, closed before this one opened, whose text has failed since.
    if (findText(key) === text) storeDraft(key);
  });
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('beforeRemove', ({ data }) => endWithDialog(data.action)), [navigation]);

  const isMounted = useIsMounted();
  const endSent = (sent: string | undefined) => {
    if (isMounted.current) storeDraft(key);
    // Where a push has closed the dialog, it may be open again, with the same text or with another one.
    else if (sent && findText(key) === sent) getSession()?.dispatch(DRAFT_ARRIVED({ key }));
  };
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    const sent = findText(key);
    try {
      const result = await work();
      endSent(sent);
      return result;
    } catch (error) {
      if (putAway.current && !(error instanceof SilentError)) storeDraft(key, { userRef: writer, ...putAway.current });
      throw error;
    }
  };
}

/**
 * The content of a form on a page. It is kept until it was sent, or its writer has emptied the form. The page stays when
 * people sign in and out: each finds their own. A guest who signs in while writing goes on with that. `isEmpty` is for a form
 * that holds more than its writer has typed.
 */
export function useDraftState<Content>(id: string, blank: Content, isEmpty?: (content: Content) => boolean) {
  const userRef = useSelectorUserRef();
  const [writer, setWriter] = useState(userRef);
  const [content, setContent] = useState(() => getDraft<Content>(id) ?? blank);
  const isBlank = isEmpty?.(content) ?? isDeepEqual(content, blank);
  if (writer !== userRef) {
    setWriter(userRef);
    if (writer || isBlank) setContent(getDraft<Content>(id) ?? blank);
  }
  const key = getDraftKey(id, writer);
  const text = isBlank ? undefined : JSON.stringify(content);
  useEffect(() => storeDraft(key, { text, userRef: writer }), [key, text, writer]);
  // The next guest may be somebody else.
  useEffect(() => (writer ? undefined : () => storeDraft(key)), [key, writer]);

  const isMounted = useIsMounted();
  /** For what has arrived, also when the form has gone. Whoever has typed on since keeps that. */
  const clear = (isArrived: (written: Content) => boolean) => {
    if (isMounted.current) return setContent((current) => (isArrived(current) ? blank : current));
    const kept = findText(key);
    if (kept && isArrived(readJson(kept))) getSession()?.dispatch(DRAFT_ARRIVED({ key }));
  };
  useArrival(key, () => setContent(blank));
  return [content, setContent, clear] as const;
}

/** The form may have been closed and opened again since its content was sent. */
function useArrival(key: string, onArrived: () => void) {
  const isArrived = useAppSelector(({ draftsReducers }) => draftsReducers.arrived === key);
  const tellArrival = useEffectEvent(onArrived);
  useEffect(() => {
    if (isArrived) tellArrival();
  }, [isArrived]);
}

function storeDraft(key: string, { text, ...of }: Partial<Draft> = {}) {
  getSession()?.dispatch(
    text === undefined ? DRAFT_DROP({ key }) : DRAFT_KEEP({ draft: { ...of, key, text, date: getServerTime() } }),
  );
}

/** For the one form of a screen. */
export const useFormId = (): string => getScreenId(useContext(NavigationRouteContext));
