import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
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
  /** Drops what was sent. What could not be sent is kept, though its form has closed by then. */
  send: <Result>(work: () => Promise<Result>) => Promise<Result>;
  /** What is to be there in a form that closes, in the place of all that it holds. */
  keep: (part: Partial<Content>) => void;
  drop: () => void;
}

/**
 * Keeps what somebody writes in a dialog that may close on them: at the end of their session, because they follow a link
 * from outside, or with the app. Who closes it drops that. `blank` is what needs no keeping.
 */
export function useDraft<Content>(id: string, blank: Content, content: Content): KeptDraft<Content> {
  // The dialog closes with their session.
  const [writer] = useState(() => watchSession().asker);
  return useDraftOf(writer, id, blank, content);
}

/**
 * The content of a form on a page that stays when people sign in and out: each finds their own. A guest who signs in
 * while writing goes on with that.
 */
export function useDraftState<Content>(id: string, blank: Content) {
  const userRef = useSelectorUserRef();
  const [writer, setWriter] = useState(userRef);
  const [content, setContent] = useState(() => getDraft<Content>(id) ?? blank);
  if (writer !== userRef) {
    setWriter(userRef);
    if (writer || isDeepEqual(content, blank)) setContent(getDraft<Content>(id) ?? blank);
  }
  const { send } = useDraftOf(writer, id, blank, content);
  return [content, setContent, send] as const;
}

function useDraftOf<Content>(
  writer: string | undefined,
  id: string,
  blank: Content,
  content: Content,
): KeptDraft<Content> {
  const key = getKey(id, writer);
  const screen = useFormId();
  const text = isDeepEqual(content, blank) ? undefined : writeDraft(content);
  /** What becomes of it with its form, which may be drawn once more before it closes. */
  const fate = useRef<'dropped' | 'kept'>(undefined);
  const storeLatest = useRef(() => {});
  useEffect(() => {
    storeLatest.current = () => storeDraft(key, { screen, text, userRef: writer });
    if (fate.current !== 'kept') storeLatest.current();
  }, [key, screen, text, writer]);

  const navigation = useContext(NavigationContext);
  useEffect(
    () =>
      navigation?.addListener('beforeRemove', ({ data }) => {
        fate.current = data.action.type === 'NAVIGATE' ? undefined : 'dropped';
      }),
    [navigation],
  );
  useEffect(
    () => () => {
      const isDropped = watchSession().asker === writer ? fate.current === 'dropped' : !writer;
      if (isDropped) storeDraft(key);
    },
    [key, writer],
  );

  const isMounted = useIsMounted();
  const drop = () => storeDraft(key);
  const send = async <Result>(work: () => Promise<Result>) => {
    try {
      const result = await work();
      drop();
      return result;
    } catch (error) {
      if (!isMounted.current && !(error instanceof SilentError)) storeLatest.current();
      throw error;
    }
  };
  const keep = (part: Partial<Content>) => {
    fate.current = 'kept';
    storeDraft(key, { screen, text: writeDraft(part), userRef: writer });
  };
  return { send, keep, drop };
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
