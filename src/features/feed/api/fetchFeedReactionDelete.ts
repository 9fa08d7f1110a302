import { path } from '@/data/api/path';
import { plainCallDone } from '@/data/api/plainCall';
import { del } from '@/data/api/requests';

export const reactionDeleteRequest = ({ reactionId }: { reactionId: string }) =>
  del(path`/reactions/v1.0/${reactionId}`);

/** For likes of comments, which the store doesn't hold. */
export const fetchFeedReactionDelete = (of: { reactionId: string }) => plainCallDone(reactionDeleteRequest(of));
