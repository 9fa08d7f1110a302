import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

interface GuideUpload {
  image: UploadTarget;
  /** URL of the file after the upload. The text of the guide links to it. */
  url: string;
}

export const fetchGuideImageUploadPresignedUrl = ({ image }: { image: UploadRequest }) =>
  fetchJson<GuideUpload>(post('/guides/v1.0/images/upload_url', { image }));
