import { sendRequest } from '@/data/api/fetchJson';
import { put } from '@/data/api/requests';

interface SessionDetails {
  appVersion: string;
  locale: string;
  platformVersion: string;
}

/** Tells the server with which app the session goes on. */
export const fetchSessionUpdate = (details: SessionDetails) => sendRequest(put('/auth/v1.0', details));
