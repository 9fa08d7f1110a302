import { EXCEPTION_CAMERA_INVALID_IMAGE } from '@/data/api/exceptions';
import { assertAllowed, isAdministratorAnywhere } from './access';
import type { Call } from './api';
import { createFileUrl } from './files';
import { originPlaceholder } from './originPlaceholder';
import { parseNumber, parseObject, parseString } from './records';
import { RequestError } from './requestError';
import { createSecret } from './secrets';

const UPLOAD_URL_LIFETIME = 10 * 60_000;
const mediaTypes = [
  'image/jpeg',
  'image/png',
  'image/webp',
  'image/gif',
  'image/heic',
  'video/mp4',
  'video/quicktime',
  'video/webm',
];

/**
 * Creates the handler of an upload endpoint. An upload takes three steps: this endpoint returns a target, the app posts
 * the file to it (see `server/pages/storage.ts`), and saves the target's key on the record to which the file belongs.
 */
export const createUploadHandler = (member: 'image' | 'attachment' | 'media') => (call: Call) => {
  const target = createUploadTarget(call, call.body[member], member);
  return { [member]: target, url: createFileUrl(target.key) };
};

/** Handles uploads of images and videos for a location, which only administrators may add. */
export function createLocationUploadTarget(call: Call) {
  assertAllowed(isAdministratorAnywhere(call));
  return createUploadHandler('image')(call);
}

function createUploadTarget(
  { data, viewer: { userRef } }: Call,
  file: unknown,
  member: 'image' | 'attachment' | 'media',
) {
  const { width, height, type: sentType } = parseObject(file);
  const type = parseString(sentType) || 'application/octet-stream';
  if (member !== 'attachment' && !mediaTypes.includes(type))
    throw new RequestError(EXCEPTION_CAMERA_INVALID_IMAGE, 'Only pictures and videos can be shown here.');

  // Hard to guess, because the URL of a file is enough to read it.
  const key = createSecret();
  const signature = createSecret();
  const size = { width: parseNumber(width), height: parseNumber(height) };
  data.uploads.push({ key, signature, type, ...size, userRef, endDate: Date.now() + UPLOAD_URL_LIFETIME });
  return { key, uploadUrl: `${originPlaceholder}/storage`, uploadUrlFields: { key, 'Content-Type': type, signature } };
}
