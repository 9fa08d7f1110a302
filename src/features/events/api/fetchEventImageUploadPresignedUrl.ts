import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

/** Where to send an event's picture; the target's `key` becomes the event's `imageKey`. */
export async function fetchEventImageUploadPresignedUrl({ image }: { image: UploadRequest }): Promise<UploadTarget> {
  const answer = await plainCall<{ image: UploadTarget }>(post('/events/v1.0/images/upload_url', { image }));
  return answer.image;
}
