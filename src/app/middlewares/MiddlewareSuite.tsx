import { fetchBadgesGet } from '@/data/calls/badges';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { useConnectionReturn } from '@/data/hooks/useConnectionReturn';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { AppStateListener } from '@/ui/device/AppStateListener';

/** Keeps the user's badges and memberships up to date. */
export function MiddlewareSuite() {
  const dispatch = useAppDispatch();
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();

  const viewer = userRef ? { userRef } : undefined;
  const badges = useLatestAnswer(() => dispatch(fetchBadgesGet({ networkRef })), viewer);
  const memberships = useLatestAnswer((of) => dispatch(fetchMembershipsMyGet(of)), viewer);
  const refresh = () => {
    badges.reload();
    memberships.reload();
  };
  useConnectionReturn(refresh);

  return <AppStateListener onAppStateActive={refresh} />;
}
