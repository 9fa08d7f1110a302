import { NotificationFeedbackType, notificationAsync, selectionAsync } from 'expo-haptics';
import type { Haptics } from './types';

const ignore = () => undefined;

export const playSuccess: Haptics['playSuccess'] = () => {
  notificationAsync(NotificationFeedbackType.Success).catch(ignore);
};

export const playSelection: Haptics['playSelection'] = () => {
  selectionAsync().catch(ignore);
};
