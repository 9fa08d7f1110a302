import { sendRequest } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';

/** Signs the user out on all other devices and browsers. */
export const fetchSessionSignoutOther = () => sendRequest(post('/auth/v1.0/signout/other'));
