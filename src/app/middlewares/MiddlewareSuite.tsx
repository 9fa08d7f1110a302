import { useEffect } from 'react';
import { fetchBadgesGet } from '@/data/calls/badges';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { useConnectionReturn } from '@/data/hooks/useConnectionReturn';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { AppStateListener } from '@/ui/device/AppStateListener';

/** Keeps fresh what waits for the signed-in user, and where they belong. */
export function MiddlewareSuite() {
  const dispatch = useAppDispatch();
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();

  const refresh = () => {
    if (!userRef) return;
    // What failed is asked again the next time, or when the connection is back.
    dispatch(fetchBadgesGet({ networkRef })).catch(() => undefined);
    dispatch(fetchMembershipsMyGet({ userRef })).catch(() => undefined);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the network of a running app stays the same.
  useEffect(refresh, [userRef]);

  useConnectionReturn(refresh);

  return <AppStateListener onAppStateActive={refresh} />;
}
