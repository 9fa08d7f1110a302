import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState, useSyncExternalStore } from 'react';
import { countFailures, subscribeToFailures } from '@/data/api/failures';
import { MINUTE } from '@/data/helpers/durations';
import { subscribeAppState } from '@/platform/appState';
import { useIsPageInFront } from './useIsPageInFront';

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

/**
 * Changes whenever a page is to be read anew: with these, after something has failed, and when a link or a push leads to
 * the open page, since it tells of something new. What is covered waits until it is in front again.
 */
export function usePageRenewals(): string {
  const isInFront = useIsPageInFront();
  const count = useAppWakes() + useSyncExternalStore(subscribeToFailures, countFailures);
  // Each link gives the page that it finds open another path.
  const current = `${count} ${useContext(NavigationRouteContext)?.path}`;
  const [seen, setSeen] = useState(current);
  if (isInFront && seen !== current) setSeen(current);
  return seen;
}
