import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

/** Where to send a room's picture; the target's `key` becomes the room's `imageKey`. */
export async function fetchRoomImageUploadPresignedUrl({ image }: { image: UploadRequest }): Promise<UploadTarget> {
  const answer = await plainCall<{ image: UploadTarget }>(post('/rooms/v1.0/images/upload_url', { image }));
  return answer.image;
}
