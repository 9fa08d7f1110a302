import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { UploadTarget } from '@/data/records/uploadTarget';

interface AttachmentToUpload {
  name: string;
  /** In bytes. */
  size: number;
  /** The MIME type. */
  type: string;
  /** Of pictures and videos, in pixels. */
  width?: number;
  height?: number;
}

/** Where to send a file that is to go out as a message. */
export async function fetchChatAttachmentUploadPresignedUrl({
  attachment,
}: {
  attachment: AttachmentToUpload;
}): Promise<UploadTarget> {
  const response = await fetchJson<{ attachment: UploadTarget }>(post('/chats/attachments/upload_url', { attachment }));
  return response.attachment;
}
