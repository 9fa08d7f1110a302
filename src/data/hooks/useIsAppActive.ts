import { useSyncExternalStore } from 'react';
import { getAppState, subscribeAppState } from '@/platform/appState';

/**
 * Whether the app is in front, for what counts only while somebody looks at it. It is, too, while an iPhone shows its
 * notifications or a question over it.
 */
export const useIsAppActive = () => useSyncExternalStore(subscribeAppState, () => getAppState() !== 'background');
