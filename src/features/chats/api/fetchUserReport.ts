import { path } from '@/data/api/path';
import { plainCallDone } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';

/** Tells the administrators of the person's locations. */
export const fetchUserReport = ({ userId }: { userId: string }) =>
  plainCallDone(post(path`/users/v1.1/${userId}/report`));
