import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';

export const createReactionDeleteRequest = ({ reactionId }: { reactionId: string }) =>
  del(path`/reactions/v1.0/${reactionId}`);

/** Removes a like from a comment. The caller updates the comment, which isn't in the store. */
export const fetchFeedReactionDelete = (of: { reactionId: string }) => sendRequest(createReactionDeleteRequest(of));
