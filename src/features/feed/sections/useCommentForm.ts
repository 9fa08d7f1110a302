import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { TextInput } from 'react-native';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import type { ApiError } from '@/data/api/apiError';
import type { SentOnce } from '@/data/api/findSent';
import { alertFailure } from '@/data/helpers/errors';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { isSame } from '@/data/helpers/sameness';
import { useDraftState } from '@/data/hooks/useDraft';
import { useSendOnce } from '@/data/hooks/useSendOnce';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useUnheard } from '@/data/hooks/useUnheard';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import { useAppDispatch } from '@/data/store/hooks';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { fetchActivityReactionAdd } from '../api/fetchActivityReactionAdd';
import type { NewReaction } from '../api/fetchFeedReactionAdd';
import { findComment } from '../api/findComment';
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
  const [draft, setDraft, clear] = useDraftState<CommentDraft>(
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

  const sent: SentOnce<NewReaction, ActivityReaction> = {
    subject: `/activities/${activityId}/comments`,
    find: findComment,
    // It is in the list.
    describe: ({ data }) => void clear((written) => isSame(getTextWithMentionsByUserId(written), data.text)),
  };
  useUnheard(sent);
  const sendOnce = useSendOnce({
    ...sent,
    send: async (reaction, intention) =>
      (await dispatch(fetchActivityReactionAdd({ activityId, reaction, intention }))).payload.reaction,
  });

  const { submit, isSubmitting } = useSubmit(
    async () => {
      const reaction = {
        activityRef: activityId,
        data: { text: getTextWithMentionsByUserId({ mentions, text }) },
        parentReactionRef,
        type: ACTIVITY_REACTION_TYPE_COMMENT,
      };
      return { comment: await sendOnce(reaction), text, parentReactionRef };
    },
    {
      onSuccess: (done) => {
        trackAmplitudeEvent('Feed Activity Comment Added', { activityId, organizationId });
        // Whoever has typed on since, or answers somebody else by now, goes on.
        setDraft((current) => (current.text === done.text ? { ...current, text: '' } : current));
        forget(done.parentReactionRef);
        onSent(done.comment);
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
