import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import { watchSession } from '@/data/api/session';
import { isDeepEqual } from '@/data/helpers/deepEqual';
import { useSelectorUserRef } from '@/data/selectors/user';

/** What has lost its form before it was sent, by its writer and its form: nobody else gets to read it. */
const drafts = new Map<string, unknown>();
const getKey = (id: string, writer: string | undefined) => `${writer} ${id}`;

export function keepDraft(id: string, content: unknown, writer: string | undefined) {
  drafts.set(getKey(id, writer), content);
}

/** What a form starts with for somebody who is back. */
export const getDraft = <Content>(id: string) => drafts.get(getKey(id, watchSession().asker)) as Content | undefined;

/**
 * Keeps what somebody has written in a form that closes on them: at the end of their session, or because they follow a
 * link from outside. Who closes the form drops it. Gives the way to drop it for what was sent.
 */
export function useDraft(id: string, content: unknown): () => void {
  const writer = useSelectorUserRef();
  const navigation = useContext(NavigationContext);
  const [first] = useState(content);
  const latest = useRef(content);
  useEffect(() => {
    latest.current = content;
  });

  const isClosedByWriter = useRef(false);
  useEffect(
    () =>
      navigation?.addListener('beforeRemove', ({ data }) => {
        isClosedByWriter.current = data.action.type !== 'NAVIGATE';
      }),
    [navigation],
  );

  useEffect(
    () => () => {
      const key = getKey(id, writer);
      const isDropped = watchSession().asker === writer ? isClosedByWriter.current : !writer;
      if (isDropped) drafts.delete(key);
      else if (!isDeepEqual(latest.current, first)) drafts.set(key, latest.current);
    },
    [id, writer, first],
  );
  return () => void drafts.delete(getKey(id, writer));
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
  const drop = useDraft(id, content);
  return [content, setContent, drop] as const;
}
