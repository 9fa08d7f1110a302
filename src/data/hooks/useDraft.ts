import { useEffect, useRef, useState } from 'react';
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

/** Keeps what a form holds when the session of its writer has ended. Who closes the form drops it. */
export function useDraft(id: string, content: unknown) {
  const writer = useSelectorUserRef();
  const latest = useRef(content);
  useEffect(() => {
    latest.current = content;
  });
  useEffect(
    () => () => {
      if (writer && watchSession().asker !== writer) keepDraft(id, latest.current, writer);
      else drafts.delete(getKey(id, writer));
    },
    [id, writer],
  );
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
  useDraft(id, content);
  return [content, setContent] as const;
}
