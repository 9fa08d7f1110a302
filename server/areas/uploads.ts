import { EXCEPTION_CAMERA_INVALID_IMAGE } from '@/data/api/exceptions';
import { allowIf } from '../access';
import type { Area } from '../api';
import type { Data } from '../data/data';
import { ownOrigin } from '../ownOrigin';
import { readObject, readText } from '../records';
import { Refusal } from '../refusal';
import { createId, createSecret } from '../secrets';

const TARGET_LIFE = 10 * 60_000;
const mediaTypes = ['image/jpeg', 'image/png', 'image/webp', 'image/gif', 'image/heic', 'video/mp4', 'video/quicktime'];

/** What asks for a target under its path, and the member of the request and the answer. */
const requests = {
  '/organizations/v1.3/images/upload_url': 'image',
  '/rooms/v1.0/images/upload_url': 'image',
  '/desks/v1.1/images/upload_url': 'image',
  '/events/v1.0/images/upload_url': 'image',
  '/guides/v1.0/images/upload_url': 'image',
  '/benefits/v1.0/images/upload_url': 'image',
  '/services/v1.0/images/upload_url': 'image',
  '/stream/v1.0/images/upload_url': 'image',
  '/chats/attachments/upload_url': 'attachment',
  '/support/v1.0/tickets/media/upload_url': 'media',
} as const;

/**
 * An upload takes three steps: the app asks here for a target, posts the file to it, and saves the target's key on
 * the record that the file belongs to. `server/pages/storage.ts` takes the files.
 */
export const uploads: Area = ({ post }) => {
  post('/users/v1.0/:userRef/picture/upload_url', ({ data, viewer, parameters, body }) => {
    allowIf(parameters.userRef === viewer.userRef);
    return { image: createTarget(data, body.image, 'image') };
  });

  for (const [path, member] of Object.entries(requests))
    post(path, ({ data, body }) => ({ [member]: createTarget(data, body[member], member) }));
};

function createTarget(data: Data, file: unknown, member: 'image' | 'attachment' | 'media') {
  const type = readText(readObject(file).type) || 'application/octet-stream';
  if (member === 'image' && !mediaTypes.includes(type))
    throw new Refusal(EXCEPTION_CAMERA_INVALID_IMAGE, 'Only pictures and videos can be shown here.');

  const key = createId();
  const signature = createSecret();
  data.uploads.push({ key, signature, type, endDate: Date.now() + TARGET_LIFE });
  return { key, uploadUrl: `${ownOrigin}/storage`, uploadUrlFields: { key, 'Content-Type': type, signature } };
}
