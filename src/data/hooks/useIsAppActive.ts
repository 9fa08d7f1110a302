import { useSyncExternalStore } from 'react';
import { getAppState, subscribeAppState } from '@/platform/appState';

/** Whether the app is in the foreground. On iOS, also while the notification center or a system dialog covers it. */
export const useIsAppActive = () => useSyncExternalStore(subscribeAppState, () => getAppState() !== 'background');
