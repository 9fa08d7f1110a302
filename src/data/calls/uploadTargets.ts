import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';
import type { FetchUploadTarget } from '@/data/api/uploadMedia';
import type { UploadTarget } from '@/data/records/uploadTarget';

/** Where to send a picture or a video; the target's `key` is then saved as the record's `imageKey`. */
export const createUploadTargetCall =
  (imagesPath: string): FetchUploadTarget =>
  async (image) =>
    (await plainCall<{ image: UploadTarget }>(post(`${imagesPath}/upload_url`, { image }))).image;

export const fetchActivityUploadTarget = createUploadTargetCall('/stream/v1.0/images');
export const fetchDeskUploadTarget = createUploadTargetCall('/desks/v1.1/images');
export const fetchEventUploadTarget = createUploadTargetCall('/events/v1.0/images');
export const fetchOrganizationUploadTarget = createUploadTargetCall('/organizations/v1.3/images');
export const fetchRoomUploadTarget = createUploadTargetCall('/rooms/v1.0/images');
export const createUserUploadTargetCall = (userId: string) =>
  createUploadTargetCall(path`/users/v1.0/${userId}/picture`);
