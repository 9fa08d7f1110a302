import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

/** Where the file of the user's new photo goes. */
export async function fetchUserProfilePhotoUploadPresignedUrl({
  image,
  userId,
}: {
  image: UploadRequest;
  userId: string;
}): Promise<UploadTarget> {
  const answer = await plainCall<{ image: UploadTarget }>(
    post(path`/users/v1.0/${userId}/picture/upload_url`, { image }),
  );
  return answer.image;
}
