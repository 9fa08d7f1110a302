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
import { DRAFT_DROP, DRAFT_KEEP } from '@/data/store/actions/drafts';
import { useIsMounted } from './useIsMounted';

/**
 * By the same keys as in the store, as long as the app runs: whoever comes back after somebody else finds their texts
 * again, which the device doesn't keep for so long.
 */
const texts = new Map<string, string>();

/** Nobody else gets to read what somebody has written. */
const getKey = (id: string, writer: string | undefined) => `${writer} ${id}`;

/** What a form starts with for somebody who is back. */
export function getDraft<Content>(id: string): Content | undefined {
  const key = getKey(id, watchSession().asker);
  const stored = getSession()?.getState().draftsReducers.drafts ?? [];
  const text = texts.get(key) ?? stored.find((draft) => draft.key === key)?.text;
  return text ? readJson(text) : undefined;
}

interface KeptDraft<Content> {
  /** Drops what has arrived. What could not be sent is there again, though it was put away meanwhile. */
  send: <Result>(work: () => Promise<Result>) => Promise<Result>;
  /** Says at once what is to be there again, if anything. */
  keep: (content?: Partial<Content>) => void;
}

/**
 * Keeps what somebody writes in a dialog until it was sent, or put away by closing the dialog. A push, a link and the end
 * of the session close it as well, but put nothing away. `blank` is what needs no keeping.
 */
export function useDraft<Content>(id: string, blank: Content, content: Content): KeptDraft<Content> {
  // The dialog closes with their session.
  const [writer] = useState(() => watchSession().asker);
  const key = getKey(id, writer);
  const screen = useFormId();
  const text = isDeepEqual(content, blank) ? undefined : writeDraft(content);
  /** What was there when its writer closed the dialog. Whatever it holds from then on is nobody's. */
  const putAway = useRef<{ text?: string }>(undefined);
  useEffect(() => {
    if (!putAway.current) storeDraft(key, { screen, text, userRef: writer });
  }, [key, screen, text, writer]);

  const endWithDialog = useEffectEvent((action: { type: string }) => {
    if (action.type === 'NAVIGATE' || watchSession().asker !== writer) return;
    putAway.current = { text };
    // What could not be sent from an earlier dialog stays.
    if (texts.get(key) === text) storeDraft(key);
  });
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('beforeRemove', ({ data }) => endWithDialog(data.action)), [navigation]);

  const send = async <Result>(work: () => Promise<Result>) => {
    try {
      const result = await work();
      storeDraft(key);
      return result;
    } catch (error) {
      if (putAway.current && !(error instanceof SilentError))
        storeDraft(key, { screen, userRef: writer, ...putAway.current });
      throw error;
    }
  };
  const keep = (kept?: Partial<Content>) =>
    storeDraft(key, { screen, userRef: writer, text: kept && writeDraft(kept) });
  return { send, keep };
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
  const key = getKey(id, writer);
  const screen = useFormId();
  const text = isBlank ? undefined : writeDraft(content);
  useEffect(() => storeDraft(key, { screen, text, userRef: writer }), [key, screen, text, writer]);
  // The next guest may be somebody else.
  useEffect(() => (writer ? undefined : () => storeDraft(key)), [key, writer]);

  const isMounted = useIsMounted();
  const send = async <Result>(work: () => Promise<Result>) => {
    const result = await work();
    // A form that is still there knows whether its writer has typed on.
    if (!isMounted.current) storeDraft(key);
    return result;
  };
  return [content, setContent, send] as const;
}

/** A field that somebody has emptied, such as the end of a subscription, is empty when they are back. */
const writeDraft = (content: unknown) => JSON.stringify(content, (_, member) => member ?? null);

function storeDraft(key: string, { text, ...of }: Partial<Draft> = {}) {
  if (text === undefined) texts.delete(key);
  else texts.set(key, text);
  getSession()?.dispatch(
    text === undefined ? DRAFT_DROP({ key }) : DRAFT_KEEP({ draft: { ...of, key, text, date: getServerTime() } }),
  );
}

/** For the one form of a screen. */
export const useFormId = (): string => getScreenId(useContext(NavigationRouteContext));
