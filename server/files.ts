import type { Media } from '@/data/records/media';
import type { Data } from './data/data';
import { originPlaceholder } from './originPlaceholder';
import { parseObject, parseString } from './records';

export const createFileUrl = (key: string) => `${originPlaceholder}/files/${key}`;

/** Returns undefined if there is no uploaded file with this key. */
export const findFileUrl = (data: Data, key: unknown) =>
  typeof key === 'string' && data.files.has(key) ? createFileUrl(key) : undefined;

/**
 * Deletes files that the user has uploaded. Skips files of other users, since their keys aren't secret and may be in
 * the request.
 */
export function removeFiles({ files }: Data, userRef: string, keys: (string | null | undefined)[]) {
  for (const key of keys) if (key && files.get(key)?.userRef === userRef) files.delete(key);
}

/** Returns the uploaded images and videos whose keys are in the request. */
export function findUploadedMedia(data: Data, sent: unknown): Media[] {
  const keys = new Set(Array.isArray(sent) ? sent.map((item) => parseString(parseObject(item).key)) : []);
  return [...keys].flatMap((key) => {
    const file = data.files.get(key);
    if (!file) return [];
    const { type: mime, width, height } = file;
    return { key, url: createFileUrl(key), mime, width, height };
  });
}
