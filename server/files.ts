import type { Data } from './data/data';
import { ownOrigin } from './ownOrigin';

/** Where a stored file can be read; nowhere before it was uploaded. */
export const getFileUrl = (data: Data, key: unknown) =>
  typeof key === 'string' && data.files.has(key) ? `${ownOrigin}/files/${key}` : undefined;
