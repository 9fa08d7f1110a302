import { urlWebsite } from '@/data/api/addresses';
import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import { openURLEmbedded } from '@/ui/navigation/openURL';

/** Opens a page of the web site with the user signed in there too, as far as that can be done. */
export async function openURLAutoLogin(path: string) {
  // Anything else could make the address, and so the token, another host's.
  if (!/^\/(?!\/)/.test(path)) throw new TypeError(`"${path}" is no path of the web site.`);
  const address = urlWebsite + path;
  try {
    const { token } = await fetchJson<{ token?: string }>(post('/auth/v1.0/token'));
    if (!token) return openURLEmbedded(address);
    return openURLEmbedded(`${address}${path.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}`);
  } catch {
    return openURLEmbedded(address);
  }
}
