import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';

/** Reports a user to the administrators of their locations. */
export const fetchUserReport = ({ userId }: { userId: string }) =>
  sendRequest(post(path`/users/v1.1/${userId}/report`));
