import { urlWebsite } from '@/data/api/addresses';
import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import { showProgress } from '@/platform/dialogs';
import { openURLEmbedded } from '@/ui/navigation/openURL';

/** Opens a page of the network's website, where the user is signed in automatically if possible. */
export async function openURLAutoLogin(path: string) {
  // Other paths could change the host of the URL, which would then receive the token.
  if (!/^\/(?!\/)/.test(path)) throw new TypeError(`"${path}" is not an absolute path.`);
  const address = urlWebsite + path;
  const request = fetchJson<{ token?: string }>(post('/auth/v1.0/token'));
  const response = await showProgress(request.catch(() => ({ token: undefined })));
  // The user has left the page in the meantime.
  if (!response) return;
  const { token } = response;
  openURLEmbedded(token ? `${address}${path.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}` : address);
}
