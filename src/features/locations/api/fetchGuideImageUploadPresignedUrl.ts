import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { UploadRequest, UploadTarget } from '@/data/records/uploadTarget';

interface GuideUpload {
  image: UploadTarget;
  /** Where the file will be found: the text of the guide links to it. */
  url: string;
}

export const fetchGuideImageUploadPresignedUrl = ({ image }: { image: UploadRequest }) =>
  fetchJson<GuideUpload>(post('/guides/v1.0/images/upload_url', { image }));
