import { NotificationFeedbackType, notificationAsync, selectionAsync } from 'expo-haptics';
import type { Haptics } from './types';

const noop = () => undefined;

export const playSuccess: Haptics['playSuccess'] = () => {
  notificationAsync(NotificationFeedbackType.Success).catch(noop);
};

export const playSelection: Haptics['playSelection'] = () => {
  selectionAsync().catch(noop);
};
