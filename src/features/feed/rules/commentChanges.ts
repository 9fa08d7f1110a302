import type { ActivityReaction } from '@/data/records/activityReaction';

/*
 * Changes to the comments of an open post. Each is idempotent, because it may be applied to a response that already
 * contains it.
 */

type Comments = ActivityReaction[];

const updateOwnLikes = (comment: ActivityReaction, added: number, like: ActivityReaction[]): ActivityReaction => ({
  ...comment,
  childrenCounts: { ...comment.childrenCounts, like: Math.max((comment.childrenCounts?.like ?? 0) + added, 0) },
  ownChildren: { ...comment.ownChildren, like },
});

const changeComment = (comments: Comments, id: string, change: (comment: ActivityReaction) => ActivityReaction) =>
  comments.map((comment) => (comment.id === id ? change(comment) : comment));

const getOwnLikes = ({ ownChildren }: ActivityReaction) => ownChildren?.like ?? [];

export const addComment = (added: ActivityReaction) => (comments: Comments) =>
  comments.some(({ id }) => id === added.id) ? comments : [...comments, added];

export const removeComment = (commentId: string) => (comments: Comments) =>
  comments.filter(({ id }) => id !== commentId);

export const likeComment = (commentId: string, like: ActivityReaction) => (comments: Comments) =>
  changeComment(comments, commentId, (comment) => {
    const own = getOwnLikes(comment);
    return own.some(({ id }) => id === like.id) ? comment : updateOwnLikes(comment, 1, [like, ...own]);
  });

export const unlikeComment = (commentId: string, likeId: string) => (comments: Comments) =>
  changeComment(comments, commentId, (comment) => {
    const own = getOwnLikes(comment);
    const rest = own.filter(({ id }) => id !== likeId);
    return rest.length === own.length ? comment : updateOwnLikes(comment, -1, rest);
  });
