import { EXCEPTION_CAMERA_INVALID_IMAGE } from '@/data/api/exceptions';
import { allowIf, isAdministratorAnywhere } from './access';
import type { Call } from './api';
import { getFileAddress } from './files';
import { ownOrigin } from './ownOrigin';
import { readNumber, readObject, readText } from './records';
import { Refusal } from './refusal';
import { createSecret } from './secrets';

const TARGET_LIFE = 10 * 60_000;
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
 * Answers a request for a place to upload a file to. An upload takes three steps: the app asks here for a target, posts
 * the file to it, and saves the target's key on the record that the file belongs to. `server/pages/storage.ts` takes the
 * files.
 */
export const offerUpload = (member: 'image' | 'attachment' | 'media') => (call: Call) => {
  const target = createTarget(call, call.body[member], member);
  return { [member]: target, url: getFileAddress(target.key) };
};

/** The same for the pictures and videos of a location, which its administrators keep. */
export function offerLocationUpload(call: Call) {
  allowIf(isAdministratorAnywhere(call));
  return offerUpload('image')(call);
}

function createTarget({ data, viewer: { userRef } }: Call, file: unknown, member: 'image' | 'attachment' | 'media') {
  const { width, height, type: sentType } = readObject(file);
  const type = readText(sentType) || 'application/octet-stream';
  if (member !== 'attachment' && !mediaTypes.includes(type))
    throw new Refusal(EXCEPTION_CAMERA_INVALID_IMAGE, 'Only pictures and videos can be shown here.');

  // Whoever knows the address of a file can read it.
  const key = createSecret();
  const signature = createSecret();
  const size = { width: readNumber(width), height: readNumber(height) };
  data.uploads.push({ key, signature, type, ...size, userRef, endDate: Date.now() + TARGET_LIFE });
  return { key, uploadUrl: `${ownOrigin}/storage`, uploadUrlFields: { key, 'Content-Type': type, signature } };
}
