import { plainCallDone } from '@/data/api/plainCall';
import { put } from '@/data/api/requests';

interface SessionDetails {
  appVersion: string;
  locale: string;
  platformVersion: string;
}

/** Tells the server with which app the session goes on. */
export const fetchSessionUpdate = (details: SessionDetails) => plainCallDone(put('/auth/v1.0', details));
