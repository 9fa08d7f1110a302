import { chooseFiles } from '@/platform/dom/chooseFiles';
import { createDomElement } from '@/platform/dom/createDomElement';
import type { Files } from './types';

export const chooseFile: Files['chooseFile'] = async () => {
  const [file] = await chooseFiles({});
  if (!file) return undefined;
  const { name, size, type } = file;
  return { name, size, type: type || 'application/octet-stream', uri: URL.createObjectURL(file) };
};

export const uploadFile: Files['uploadFile'] = async ({ url, fields, file: { name, type, uri }, timeLimit }) => {
  const form = new FormData();
  for (const [field, value] of Object.entries(fields)) form.append(field, value);
  form.append('file', new File([await (await fetch(uri)).blob()], name, { type }));
  const response = await fetch(url, { method: 'POST', body: form, signal: AbortSignal.timeout(timeLimit) });
  return { status: response.status, text: await response.text() };
};

/** Downloads the file. */
export const openFile: Files['openFile'] = async ({ name, content }) => {
  const href = URL.createObjectURL(new Blob([content]));
  createDomElement('a', { href, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(href), REVOKE_DELAY);
};

/** Delay before the object URL is revoked, so that the download has started. */
const REVOKE_DELAY = 60_000;
