import { useEffect, useEffectEvent } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './organizationContext';
import type { LoadState } from './useLoad';

/** Takes the mark off an area of a location whenever its page has shown what is new there. */
export function useClearBadges<Args>(dismiss: ThunkCreator<Args, unknown>, args: Args, load: LoadState) {
  const isAnswered = !load.isLoading && !load.isRefreshing && !load.error;
  const dispatch = useAppDispatch();
  const { userRef } = useViewer();
  // A mark that stays after a failure is taken off by the next visit.
  const takeOff = useEffectEvent(() => void dispatch(dismiss(args)).catch(() => undefined));
  useEffect(() => {
    if (userRef && isAnswered) takeOff();
  }, [userRef, isAnswered]);
}
