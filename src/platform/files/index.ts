import { File, Paths } from 'expo-file-system';
import { FileNotSavedError } from './FileNotSavedError';
import { showFile } from './showFile';
import type { Files } from './types';

export const chooseFile: Files['chooseFile'] = async () => {
  const { getDocumentAsync } = await import('expo-document-picker');
  const [picked] = (await getDocumentAsync()).assets ?? [];
  if (!picked) return undefined;
  const { name, size = 0, mimeType: type = 'application/octet-stream', uri } = picked;
  return { name, size, type, uri };
};

/** Uses `XMLHttpRequest`, because `fetch` reads the whole file into memory, even a video. */
export const uploadFile: Files['uploadFile'] = ({ url, fields, file: { name, type, uri }, timeLimit }) =>
  new Promise((resolve, reject) => {
    const form = new FormData();
    for (const [field, value] of Object.entries(fields)) form.append(field, value);
    form.append('file', { name, type, uri } as unknown as Blob);

    const request = new XMLHttpRequest();
    request.open('POST', url);
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.onerror = request.ontimeout = () => reject(new TypeError('Network request failed'));
    request.timeout = timeLimit;
    request.send(form);
  });

export const openFile: Files['openFile'] = async ({ name, content }) => {
  // In the cache folder, because the documents folder survives signing out and is included in backups.
  const file = new File(Paths.cache, name);
  try {
    file.create({ overwrite: true });
    file.write(content);
  } catch {
    throw new FileNotSavedError();
  }
  await showFile(file);
};
