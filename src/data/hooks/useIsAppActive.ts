import { useSyncExternalStore } from 'react';
import { getAppState, subscribeToAppState } from '@/platform/appState';

/** Whether the app is in the foreground. On iOS, also while the notification center or a system dialog covers it. */
export const useIsAppActive = () => useSyncExternalStore(subscribeToAppState, () => getAppState() !== 'background');
