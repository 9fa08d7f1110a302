import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

/** Where to send a picture or video of a post. */
export const fetchFeedImageUploadPresignedUrl = async ({ image }: { image: UploadRequest }) =>
  (await plainCall<{ image: UploadTarget }>(post('/stream/v1.0/images/upload_url', { image }))).image;
