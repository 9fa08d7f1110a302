import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { TextInput } from 'react-native';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import type { ApiError } from '@/data/api/apiError';
import { alertFailure } from '@/data/helpers/errors';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { useDraftState } from '@/data/hooks/useDraft';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import { useAppDispatch } from '@/data/store/hooks';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { fetchCommentCreate } from '../api/fetchCommentCreate';
import { getTextWithMentionsByUserId, type Mention, slugify } from '../rules/mentions';

interface CommentDraft {
  text: string;
  /** Who is named in it. */
  mentions: Mention[];
  /** The comment that it answers. */
  parentReactionRef?: string;
}

interface CommentFormOptions {
  activityId: string;
  organizationId: string;
  onSent: (comment: ActivityReaction) => void;
}

/** The comment that is being written, and whom it answers. */
export function useCommentForm({ activityId, organizationId, onSent }: CommentFormOptions) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const input = useRef<TextInput>(null);
  const [draft, setDraft, key] = useDraftState<CommentDraft>(
    `comment ${activityId}`,
    { text: '', mentions: [] },
    // Whoever comes back to an empty field answers nobody any more.
    (content) => !content.text,
  );
  const { text, mentions, parentReactionRef } = draft;
  const change = (changes: Partial<CommentDraft>) => setDraft((current) => ({ ...current, ...changes }));

  /** The comment that is being answered has gone, or was answered. */
  const forget = (commentId: string | undefined) =>
    setDraft((current) =>
      current.parentReactionRef === commentId ? { ...current, parentReactionRef: undefined } : current,
    );

  const { submit, isSubmitting } = useSubmit(
    async () => {
      const edited = {
        activityRef: activityId,
        data: { text: getTextWithMentionsByUserId({ mentions, text }) },
        parentReactionRef,
        type: ACTIVITY_REACTION_TYPE_COMMENT,
      };
      return (await dispatch(fetchCommentCreate({ edited, draft: key }))).payload.reaction;
    },
    {
      onSuccess: (comment) => {
        trackAmplitudeEvent('Feed Activity Comment Added', { activityId, organizationId });
        // Whoever answers somebody else by now goes on.
        forget(parentReactionRef);
        onSent(comment);
      },
      // The text is still there, and with it the button. Only who has to sign in again doesn't see it meanwhile.
      onFailure: (error) => {
        if ((error as ApiError).status === 401) alertFailure(error, intl);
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
    submit: useSignInGate(submit),
    isSubmitting,
    reply,
    isMentionValid: (mention: string) => mentions.some(({ slug }) => slug === mention),
    forget,
  };
}
