import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { TextInput } from 'react-native';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { getDraft, useDraft } from '@/data/hooks/useDraft';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ACTIVITY_REACTION_TYPE_COMMENT, type ActivityReaction } from '@/data/records/activityReaction';
import { useAppDispatch } from '@/data/store/hooks';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { fetchActivityReactionAdd } from '../api/fetchActivityReactionAdd';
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
  const draftId = `comment ${activityId}`;
  const draft = getDraft<CommentDraft>(draftId);
  const [text, setText] = useState(draft?.text ?? '');
  const [mentions, setMentions] = useState(draft?.mentions ?? []);
  const [parentReactionRef, setParentReactionRef] = useState(draft?.parentReactionRef);
  useDraft(draftId, { text, mentions, parentReactionRef } satisfies CommentDraft);

  /** The comment that is being answered has gone, or was answered. */
  const forget = (commentId: string | undefined) =>
    setParentReactionRef((current) => (current === commentId ? undefined : current));

  const { submit, isSubmitting } = useSubmit(
    async () => {
      const reaction = {
        activityRef: activityId,
        data: { text: getTextWithMentionsByUserId({ mentions, text }) },
        parentReactionRef,
        type: ACTIVITY_REACTION_TYPE_COMMENT,
      };
      const { payload } = await dispatch(fetchActivityReactionAdd({ activityId, reaction }));
      return { comment: payload.reaction, text, parentReactionRef };
    },
    {
      onSuccess: (sent) => {
        trackAmplitudeEvent('Feed Activity Comment Added', { activityId, organizationId });
        // Whoever has typed on since, or answers somebody else by now, goes on.
        setText((current) => (current === sent.text ? '' : current));
        forget(sent.parentReactionRef);
        onSent(sent.comment);
      },
      // The text is still there, and with it the button.
      onFailure: () => undefined,
    },
  );

  const reply = ({ id, user, userRef }: ActivityReaction) => {
    const slug = userRef && slugify(getUserFullNameOrDeleted({ intl, user }));
    setParentReactionRef(id);
    setMentions(slug ? [{ id: userRef, slug }] : []);
    if (slug) setText(`@${slug} `);
    input.current?.focus();
  };

  return {
    input,
    text,
    setText,
    submit: useSignInGate(submit),
    isSubmitting,
    reply,
    isMentionValid: (mention: string) => mentions.some(({ slug }) => slug === mention),
    forget,
  };
}
