import { useSyncExternalStore } from 'react';
import { MINUTE } from '@/data/dates/durations';
import { subscribeAppState } from '@/platform/appState';

/** In a shorter time nothing much changes. */
const MIN_BACKGROUND_TIME = MINUTE;

let resumeCount = 0;
let hiddenSince: number | undefined;

function subscribe(onWake: () => void) {
  return subscribeAppState((appState) => {
    if (appState === 'background') hiddenSince ??= Date.now();
    if (appState !== 'active') return;
    if (hiddenSince !== undefined && Date.now() - hiddenSince > MIN_BACKGROUND_TIME) resumeCount += 1;
    hiddenSince = undefined;
    onWake();
  });
}

/** Counts how often somebody came back to the app after a while: what it knows is old, and connections may be dead. */
export const useResumeCount = (): number => useSyncExternalStore(subscribe, () => resumeCount);
