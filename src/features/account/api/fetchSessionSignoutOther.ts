import { sendRequest } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';

/** Ends the user's sessions on all other devices and browsers. */
export const fetchSessionSignoutOther = () => sendRequest(post('/auth/v1.0/signout/other'));
