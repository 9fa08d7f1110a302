import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import type { FetchUploadTarget } from '@/data/api/uploadMedia';
import type { UploadTarget } from '@/data/records/uploadTarget';

/** Creates a function that returns where to upload an image or video. Save its `key` as the record's `imageKey`. */
export const createUploadTargetFetcher =
  (imagesPath: string): FetchUploadTarget =>
  async (image) =>
    (await fetchJson<{ image: UploadTarget }>(post(`${imagesPath}/upload_url`, { image }))).image;

export const fetchActivityUploadTarget = createUploadTargetFetcher('/stream/v1.0/images');
export const fetchDeskUploadTarget = createUploadTargetFetcher('/desks/v1.1/images');
export const fetchEventUploadTarget = createUploadTargetFetcher('/events/v1.0/images');
export const fetchOrganizationUploadTarget = createUploadTargetFetcher('/organizations/v1.3/images');
export const fetchRoomUploadTarget = createUploadTargetFetcher('/rooms/v1.0/images');
export const createUserUploadTargetFetcher = (userId: string) =>
  createUploadTargetFetcher(path`/users/v1.0/${userId}/picture`);
