import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

/** Where to send a picture or video of a location. */
export async function fetchOrganizationImageUploadPresignedUrl({ image }: { image: UploadRequest }) {
  const answer = await plainCall<{ image: UploadTarget }>(post('/organizations/v1.3/images/upload_url', { image }));
  return answer.image;
}
