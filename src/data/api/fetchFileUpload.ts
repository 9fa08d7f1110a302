import { getBytes } from '@/data/records/files';
import type { UploadTarget } from '@/data/records/uploadTarget';
import { uploadFile } from '@/platform/files';
import type { LocalFile } from '@/platform/files/types';
import { getErrorWithFields } from './apiError';
import { EXCEPTION_FILE_TOO_LARGE, EXCEPTION_INTERNAL_ERROR } from './exceptions';
import { FILE_TIMEOUT } from './fetchApi';

/** Uploads a file directly to the storage, bypassing the API. The storage's error responses are XML. */
export async function fetchFileUpload({ uploadUrl, uploadUrlFields }: UploadTarget, { file }: { file: LocalFile }) {
  const { status, text } = await uploadFile({
    url: uploadUrl,
    fields: uploadUrlFields,
    file,
    timeLimit: FILE_TIMEOUT,
  });
  if (status === 204) return;

  // Counts as a server failure whatever the status is, because a retry may succeed: it gets a new upload URL, and the
  // storage also refuses expired URLs and slow uploads.
  if (getXmlElementText(text, 'Code') !== 'EntityTooLarge')
    throw getErrorWithFields({ type: EXCEPTION_INTERNAL_ERROR, status: 500 });
  const limit = getXmlElementText(text, 'MaxSizeAllowed');
  throw getErrorWithFields({ type: EXCEPTION_FILE_TOO_LARGE, maxSize: limit ? getBytes(Number(limit)) : undefined });
}

function getXmlElementText(xml: string, name: string): string | undefined {
  return new RegExp(`<${name}>(.*)</${name}>`).exec(xml)?.[1];
}
