import { plainCallDone } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';

/** Ends the user's sessions on all other devices and browsers. */
export const fetchSessionSignoutOther = () => plainCallDone(post('/auth/v1.0/signout/other'));
