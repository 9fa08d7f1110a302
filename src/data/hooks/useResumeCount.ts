import { useSyncExternalStore } from 'react';
import { MINUTE } from '@/data/dates/durations';
import { subscribeToAppState } from '@/platform/appState';

/** Shorter times in the background don't count. */
const MIN_BACKGROUND_TIME = MINUTE;

let resumeCount = 0;
let hiddenSince: number | undefined;

function subscribe(onResume: () => void) {
  return subscribeToAppState((appState) => {
    if (appState === 'background') hiddenSince ??= Date.now();
    if (appState !== 'active') return;
    if (hiddenSince !== undefined && Date.now() - hiddenSince > MIN_BACKGROUND_TIME) resumeCount += 1;
    hiddenSince = undefined;
    onResume();
  });
}

/**
 * Counts how often the user has returned to the app after more than a minute. Data may be stale then, and connections
 * lost.
 */
export const useResumeCount = (): number => useSyncExternalStore(subscribe, () => resumeCount);
