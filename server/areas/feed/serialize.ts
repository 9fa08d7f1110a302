import { hasMembershipRoleFeedCommentsAccess } from '@/data/access/access';
import type { Activity } from '@/data/records/activity';
import {
  ACTIVITY_REACTION_TYPE_COMMENT,
  ACTIVITY_REACTION_TYPE_LIKE,
  type ActivityReaction,
} from '@/data/records/activityReaction';
import { parseText } from '@/data/texts/markdown/parseText';
import { formatUserName } from '@/data/texts/names';
import { findOrganization, getRole, type RequestContext } from '../../access';
import { serializeUser, serializeUserAtLocation } from '../../people';
import type { StoredActivity, StoredReaction } from './data';

export const isLike = ({ type }: StoredReaction) => type === ACTIVITY_REACTION_TYPE_LIKE;
export const isComment = ({ type }: StoredReaction) => type === ACTIVITY_REACTION_TYPE_COMMENT;

export const canReadComments = (context: RequestContext, organizationRef: string) =>
  hasMembershipRoleFeedCommentsAccess(getRole(context, organizationRef), findOrganization(context, organizationRef));

export function serializeActivity(context: RequestContext, activity: StoredActivity): Activity {
  const { data, viewer } = context;
  const reactions = data.activityReactions.filter(({ activityRef }) => activityRef === activity.id);
  const likes = reactions.filter((reaction) => isLike(reaction) && !reaction.parentReactionRef);
  const comments = canReadComments(context, activity.organizationRef) ? reactions.filter(isComment) : [];
  const getOwn = (all: StoredReaction[]) => all.filter(({ userRef }) => userRef === viewer?.userRef).reverse();
  return {
    ...activity,
    ...serializeUserAtLocation(context, activity.organizationRef, activity.userRef),
    reactionCounts: { like: likes.length, comment: comments.length },
    ownReactions: { like: getOwn(likes), comment: getOwn(comments) },
  };
}

export function serializeReaction(
  context: RequestContext,
  organizationRef: string,
  reaction: StoredReaction,
): ActivityReaction {
  const { data, viewer } = context;
  const likes = data.activityReactions.filter((each) => isLike(each) && each.parentReactionRef === reaction.id);
  return {
    ...reaction,
    ...serializeUserAtLocation(context, organizationRef, reaction.userRef),
    data: isComment(reaction) ? { ...reaction.data, mentions: findMentions(context, reaction.data.text) } : {},
    childrenCounts: { like: likes.length },
    ownChildren: { like: likes.filter(({ userRef }) => userRef === viewer?.userRef) },
  };
}

/** Returns the users mentioned in a text. The name is empty if the user has blocked the viewer. */
function findMentions(context: RequestContext, text = '') {
  const ids = new Set(parseText(text).map(({ mention }) => mention));
  return context.data.accounts
    .filter(({ userRef }) => ids.has(userRef))
    .map(({ userRef }) => ({ id: userRef, value: formatUserName(serializeUser(context, userRef)) ?? '' }));
}
