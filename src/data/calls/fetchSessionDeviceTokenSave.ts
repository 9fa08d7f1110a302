import { sendRequest } from '@/data/api/fetchJson';
import { put } from '@/data/api/requests';
import type { PushToken } from '@/platform/pushMessages/types';

/** Registers this device for the user's push notifications until the session ends. */
export const fetchSessionDeviceTokenSave = (token: PushToken & { locale: string }) =>
  sendRequest(put('/push_notifications/v1.0/device_token', token));
