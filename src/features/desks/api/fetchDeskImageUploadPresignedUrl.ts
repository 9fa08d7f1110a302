import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

/** Where to send a desk's picture; the target's `key` becomes the desk's `imageKey`. */
export async function fetchDeskImageUploadPresignedUrl({ image }: { image: UploadRequest }): Promise<UploadTarget> {
  const answer = await plainCall<{ image: UploadTarget }>(post('/desks/v1.1/images/upload_url', { image }));
  return answer.image;
}
