import { getFileUrl } from '../../files';
import type { Data } from '../data';

/** Keeps a drawn picture as if somebody had uploaded it, and tells its address. */
export function addPicture(data: Data, key: string, svg: string) {
  data.files.set(key, { type: 'image/svg+xml', content: Buffer.from(svg) });
  return getFileUrl(data, key);
}
