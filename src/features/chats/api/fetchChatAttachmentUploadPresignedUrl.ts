import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { UploadTarget } from '@/data/records/uploadTarget';

interface AttachmentToUpload {
  name: string;
  /** In bytes. */
  size: number;
  type: string;
  /** Size of images and videos in pixels. */
  width?: number;
  height?: number;
}

/** Returns the upload target of an attachment. */
export async function fetchChatAttachmentUploadPresignedUrl({
  attachment,
}: {
  attachment: AttachmentToUpload;
}): Promise<UploadTarget> {
  const response = await fetchJson<{ attachment: UploadTarget }>(post('/chats/attachments/upload_url', { attachment }));
  return response.attachment;
}
