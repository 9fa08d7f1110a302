import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';

export const createReactionDeleteRequest = ({ reactionId }: { reactionId: string }) =>
  del(path`/reactions/v1.0/${reactionId}`);

/** For likes of comments, which the store doesn't hold. */
export const fetchFeedReactionDelete = (of: { reactionId: string }) => sendRequest(createReactionDeleteRequest(of));
