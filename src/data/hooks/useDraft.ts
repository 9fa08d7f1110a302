import { useEffect, useRef } from 'react';
import { watchSession } from '@/data/api/session';

type Session = ReturnType<typeof watchSession>;

/** What has lost its screen before it was sent, by its writer and its form: nobody else gets to read it. */
const drafts = new Map<string, unknown>();
const getKey = (id: string, { asker }: Session) => `${asker} ${id}`;

export function keepDraft(id: string, content: unknown, session: Session) {
  drafts.set(getKey(id, session), content);
}

/** What a form starts with for somebody who is back. */
export const getDraft = <Content>(id: string) => drafts.get(getKey(id, watchSession())) as Content | undefined;

/** Keeps what a form holds when its screen goes because the session has ended. Who closes the form drops it. */
export function useDraft(id: string, content: unknown) {
  const latest = useRef<{ content: unknown; session: Session }>(undefined);
  useEffect(() => {
    latest.current = { content, session: watchSession() };
  });
  useEffect(
    () => () => {
      if (!latest.current) return;
      const { content, session } = latest.current;
      if (session.isAskerGone()) keepDraft(id, content, session);
      else drafts.delete(getKey(id, session));
    },
    [id],
  );
}
