import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState, useSyncExternalStore } from 'react';
import { getPageRefetchCount, subscribeToPageRefetches } from '@/data/api/pageRefetches';
import { useIsPageVisible } from './useIsPageVisible';
import { useResumeCount } from './useResumeCount';

/**
 * Key that changes when the page should refetch: when the app resumes, after a call of `refetchPages`, and when a deep
 * link or push notification opens the page. Covered pages refetch once they are focused, and paused ones once they
 * aren't paused any more.
 */
export function usePageRefetchKey(isPaused = false): string {
  const isInFront = useIsPageVisible();
  const count = useResumeCount() + useSyncExternalStore(subscribeToPageRefetches, getPageRefetchCount);
  // A deep link to a page that is already open changes its `path`.
  const current = `${count} ${useContext(NavigationRouteContext)?.path}`;
  const [seen, setSeen] = useState(current);
  if (isInFront && !isPaused && seen !== current) setSeen(current);
  return seen;
}
