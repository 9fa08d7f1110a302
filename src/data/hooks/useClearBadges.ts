import { useEffect, useEffectEvent } from 'react';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './organizationContext';
import type { LoadState } from './useLoad';

/** Clears the badges of an area, such as events, whenever its page has loaded or refetched its data. */
export function useClearBadges<Args>(dismiss: ThunkCreator<Args, unknown>, args: Args, load: LoadState) {
  const isAnswered = !load.isLoading && !load.isRefreshing && !load.error;
  const dispatch = useAppDispatch();
  const { userRef } = useViewer();
  // If this fails, the badges stay until the next visit.
  const clearBadges = useEffectEvent(() => void dispatch(dismiss(args)).catch(() => undefined));
  useEffect(() => {
    if (userRef && isAnswered) clearBadges();
  }, [userRef, isAnswered]);
}
