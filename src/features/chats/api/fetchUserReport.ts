import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';

/** Tells the administrators of the person's locations. */
export const fetchUserReport = ({ userId }: { userId: string }) =>
  sendRequest(post(path`/users/v1.1/${userId}/report`));
