import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState, useSyncExternalStore } from 'react';
import { countFailures, subscribeToFailures } from '@/data/api/failures';
import { useAppWakes } from './useAppWakes';
import { useIsPageInFront } from './useIsPageInFront';

/**
 * Changes whenever a page is to be read anew: after the phone has slept, after something has failed, and when a link or a
 * push leads to the open page, since it tells of something new. What is covered waits until it is in front again.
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
