import { useEffect, useEffectEvent } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './place';
import type { Load } from './useLoad';

/** Takes the mark off an area of a location whenever its page has shown what is new there. */
export function useBadgeDismissal<Args>(dismiss: StoreCall<Args, unknown>, args: Args, load: Load) {
  const isAnswered = !load.isLoading && !load.isRefreshing && !load.error;
  const dispatch = useAppDispatch();
  const { userRef } = useViewer();
  // A mark that stays after a failure is taken off by the next visit.
  const takeOff = useEffectEvent(() => void dispatch(dismiss(args)).catch(() => undefined));
  useEffect(() => {
    if (userRef && isAnswered) takeOff();
  }, [userRef, isAnswered]);
}
