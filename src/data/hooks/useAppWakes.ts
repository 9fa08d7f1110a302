import { useSyncExternalStore } from 'react';
import { MINUTE } from '@/data/helpers/durations';
import { subscribeAppState } from '@/platform/appState';

/** In a shorter time nothing much changes. */
const LONG_ENOUGH = MINUTE;

let wakes = 0;
let hiddenSince: number | undefined;

function subscribe(onWake: () => void) {
  return subscribeAppState((appState) => {
    if (appState === 'background') hiddenSince ??= Date.now();
    if (appState !== 'active') return;
    if (hiddenSince !== undefined && Date.now() - hiddenSince > LONG_ENOUGH) wakes += 1;
    hiddenSince = undefined;
    onWake();
  });
}

/** Counts how often somebody came back to the app after a while: what it knows is old, and connections may be dead. */
export const useAppWakes = (): number => useSyncExternalStore(subscribe, () => wakes);
