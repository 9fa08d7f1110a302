import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';
import type { ImageSelected } from '@/platform/photos/types';
import { fetchFileUpload } from './fetchFileUpload';

/** Each kind of record has its own call for an upload target. */
export type FetchUploadTarget = (image: UploadRequest) => Promise<UploadTarget>;

/** Sends a picked picture or video to the storage. A record can then refer to it by the target's key. */
export async function uploadMedia(
  { file, height, width }: ImageSelected,
  fetchTarget: FetchUploadTarget,
): Promise<UploadTarget> {
  const target = await fetchTarget({ height, type: file.type, width });
  await fetchFileUpload(target, { file });
  return target;
}
