import { createEditThunk } from '@/data/api/createEditThunk';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchNotificationsSettingsGet } from './fetchNotificationsSettingsGet';
import { fetchNotificationsSettingsUpdate } from './fetchNotificationsSettingsUpdate';

type AreaArgs = { area: keyof NotificationSettings };

/** Edits the switches of one area. */
export const editNotificationSettings = createEditThunk(
  'switches',
  ({ area }: AreaArgs) =>
    async (dispatch: AppDispatch) => {
      const { payload } = await dispatch(fetchNotificationsSettingsGet());
      return { payload: { switches: payload[area] } };
    },
  ({ area, switches }) => fetchNotificationsSettingsUpdate({ [area]: switches }),
);
