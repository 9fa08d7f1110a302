import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';
import type { ImageSelected } from '@/platform/photos/types';
import { fetchFileUpload } from './fetchFileUpload';

/** Requests an upload URL. Each type of record has its own endpoint. */
export type FetchUploadTarget = (image: UploadRequest) => Promise<UploadTarget>;

/** Uploads a photo or video to the storage. Save the returned `key` in the record that it belongs to. */
export async function uploadMedia(
  { file, height, width }: ImageSelected,
  fetchTarget: FetchUploadTarget,
): Promise<UploadTarget> {
  const target = await fetchTarget({ height, type: file.type, width });
  await fetchFileUpload(target, { file });
  return target;
}
