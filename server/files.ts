import type { Media } from '@/data/records/media';
import type { Data } from './data/data';
import { ownOrigin } from './ownOrigin';
import { parseObject, parseString } from './records';

/** Where a file can be read once it was uploaded. */
export const createFileUrl = (key: string) => `${ownOrigin}/files/${key}`;

/** Where a stored file can be read; nowhere before it was uploaded. */
export const getFileUrl = (data: Data, key: unknown) =>
  typeof key === 'string' && data.files.has(key) ? createFileUrl(key) : undefined;

/** Takes away what somebody had uploaded for a record of theirs. The keys of others' files are no secret: those stay. */
export function removeFiles({ files }: Data, userRef: string, keys: (string | null | undefined)[]) {
  for (const key of keys) if (key && files.get(key)?.userRef === userRef) files.delete(key);
}

/** The pictures and videos whose keys somebody sent, with what the app needs to show them. */
export function findUploadedMedia(data: Data, sent: unknown): Media[] {
  const keys = new Set(Array.isArray(sent) ? sent.map((item) => parseString(parseObject(item).key)) : []);
  return [...keys].flatMap((key) => {
    const file = data.files.get(key);
    if (!file) return [];
    const { type: mime, width, height } = file;
    return { key, url: createFileUrl(key), mime, width, height };
  });
}
