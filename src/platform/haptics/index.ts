import * as expoHaptics from 'expo-haptics';
import type { Haptics } from './types';

const noop = () => undefined;

export const notificationAsyncSuccess: Haptics['notificationAsyncSuccess'] = () => {
  expoHaptics.notificationAsync(expoHaptics.NotificationFeedbackType.Success).catch(noop);
};

export const selectionAsync: Haptics['selectionAsync'] = () => {
  expoHaptics.selectionAsync().catch(noop);
};
