import { fetchJson } from '@/data/api/fetchJson';
import { post } from '@/data/api/requests';
import type { FetchUploadTarget } from '@/data/api/uploadMedia';
import type { UploadTarget } from '@/data/records/uploadTarget';

/** Returns the upload target of an image or video for a comment. */
export const fetchTicketMediaUploadPresignedUrl: FetchUploadTarget = async (media) =>
  (await fetchJson<{ media: UploadTarget }>(post('/support/v1.0/tickets/media/upload_url', { media }))).media;
