import type { Data } from './data/data';
import { ownOrigin } from './ownOrigin';

/** Shown by browsers; anything else that people upload is only ever saved to disk. */
export const pictureTypes = ['image/jpeg', 'image/png', 'image/webp', 'image/gif', 'image/heic'];
export const mediaTypes = [...pictureTypes, 'video/mp4', 'video/quicktime'];

/** Where a stored file can be read; nowhere before it was uploaded. */
export const getFileUrl = (data: Data, key: unknown) =>
  typeof key === 'string' && data.files.has(key) ? `${ownOrigin}/files/${key}` : undefined;
