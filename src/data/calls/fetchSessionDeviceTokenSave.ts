import { sendRequest } from '@/data/api/fetchJson';
import { put } from '@/data/api/requests';
import type { PushToken } from '@/platform/pushMessages/types';

/** From then on pushes for the signed-in user reach this device, until the session ends. */
export const fetchSessionDeviceTokenSave = (token: PushToken & { locale: string }) =>
  sendRequest(put('/push_notifications/v1.0/device_token', token));
