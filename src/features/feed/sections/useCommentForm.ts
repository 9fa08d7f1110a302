import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { TextInput } from 'react-native';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useDraftState } from '@/data/hooks/useDraftAutosave';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import { useAppDispatch } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { fetchCommentCreate } from '../api/fetchCommentCreate';
import { getTextWithMentionsByUserId, type Mention, slugify } from '../rules/mentions';

interface CommentDraft {
  text: string;
  /** Users who are mentioned in the text. */
  mentions: Mention[];
  /** The comment that is answered. */
  parentReactionRef?: string;
}

interface CommentFormOptions {
  activityId: string;
  organizationId: string;
  onSent: () => void;
}

/** The state of the input for a new comment or reply. */
export function useCommentForm({ activityId, organizationId, onSent }: CommentFormOptions) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const input = useRef<TextInput>(null);
  const { content, setContent, send, isSending } = useDraftState<CommentDraft>(
    `comment ${activityId}`,
    { text: '', mentions: [] },
    // "Reply" inserts a mention. Discard it with the reply target if the user has typed nothing else.
    (draft) => ['', ...draft.mentions.map(({ slug }) => `@${slug}`)].includes(draft.text.trim()),
  );
  const { text, mentions } = content;
  const change = (changes: Partial<CommentDraft>) => setContent((current) => ({ ...current, ...changes }));

  /** Clears the reply target if it was this comment. */
  const forget = (commentId: string) =>
    setContent((current) =>
      current.parentReactionRef === commentId ? { ...current, parentReactionRef: undefined } : current,
    );

  const { submit } = useSubmit(
    () =>
      send((draft, key) => {
        const edited = {
          activityRef: activityId,
          data: { text: getTextWithMentionsByUserId(draft) },
          parentReactionRef: draft.parentReactionRef,
          type: ACTIVITY_REACTION_TYPE_COMMENT,
        };
        return dispatch(fetchCommentCreate({ edited, draft: key }));
      }),
    {
      onSuccess: () => {
        trackAmplitudeEvent('Feed Activity Comment Added', { activityId, organizationId });
        onSent();
      },
    },
  );

  const reply = ({ id, user, userRef }: ActivityReaction) => {
    const slug = userRef && slugify(getUserFullNameOrDeleted({ intl, user }));
    change({
      parentReactionRef: id,
      mentions: slug ? [{ id: userRef, slug }] : [],
      ...(slug && { text: `@${slug} ` }),
    });
    input.current?.focus();
  };

  return {
    input,
    text,
    setText: (text: string) => change({ text }),
    submit: useRequireSignIn(submit),
    isSending,
    reply,
    isMentionValid: (mention: string) => mentions.some(({ slug }) => slug === mention),
    forget,
  };
}
