import { sendRequest } from '@/data/api/fetchJson';
import { put } from '@/data/api/requests';

interface SessionDetails {
  appVersion: string;
  locale: string;
  platformVersion: string;
}

/** Reports the current app version, language and OS version of the session. */
export const fetchSessionUpdate = (details: SessionDetails) => sendRequest(put('/auth/v1.0', details));
