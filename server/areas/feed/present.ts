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
import { presentParticipant, presentUser } from '../../people';
import type { StoredActivity, StoredReaction } from './data';

export const isLike = ({ type }: StoredReaction) => type === ACTIVITY_REACTION_TYPE_LIKE;
export const isComment = ({ type }: StoredReaction) => type === ACTIVITY_REACTION_TYPE_COMMENT;

export const canReadComments = (asking: RequestContext, organizationRef: string) =>
  hasMembershipRoleFeedCommentsAccess(getRole(asking, organizationRef), findOrganization(asking, organizationRef));

export function presentActivity(asking: RequestContext, activity: StoredActivity): Activity {
  const { data, viewer } = asking;
  const reactions = data.activityReactions.filter(({ activityRef }) => activityRef === activity.id);
  const likes = reactions.filter((reaction) => isLike(reaction) && !reaction.parentReactionRef);
  const comments = canReadComments(asking, activity.organizationRef) ? reactions.filter(isComment) : [];
  const getOwn = (all: StoredReaction[]) => all.filter(({ userRef }) => userRef === viewer?.userRef).reverse();
  return {
    ...activity,
    ...presentParticipant(asking, activity.organizationRef, activity.userRef),
    reactionCounts: { like: likes.length, comment: comments.length },
    ownReactions: { like: getOwn(likes), comment: getOwn(comments) },
  };
}

export function presentReaction(
  asking: RequestContext,
  organizationRef: string,
  reaction: StoredReaction,
): ActivityReaction {
  const { data, viewer } = asking;
  const likes = data.activityReactions.filter((each) => isLike(each) && each.parentReactionRef === reaction.id);
  return {
    ...reaction,
    ...presentParticipant(asking, organizationRef, reaction.userRef),
    data: isComment(reaction) ? { ...reaction.data, mentions: findMentions(asking, reaction.data.text) } : {},
    childrenCounts: { like: likes.length },
    ownChildren: { like: likes.filter(({ userRef }) => userRef === viewer?.userRef) },
  };
}

/** Who is meant by the ids behind the at signs; without the name of somebody who has blocked the viewer. */
function findMentions(asking: RequestContext, text = '') {
  const ids = new Set(parseText(text).map(({ mention }) => mention));
  return asking.data.accounts
    .filter(({ userRef }) => ids.has(userRef))
    .map(({ userRef }) => ({ id: userRef, value: formatUserName(presentUser(asking, userRef)) ?? '' }));
}
