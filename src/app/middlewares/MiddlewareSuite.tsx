import { fetchBadgesGet } from '@/data/calls/badges';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { useOnReconnect } from '@/data/hooks/useOnReconnect';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { AppStateListener } from '@/ui/device/AppStateListener';

/** Keeps the user's badges, memberships and locations up to date, whichever page is open. */
export function MiddlewareSuite() {
  const dispatch = useAppDispatch();
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();

  const viewer = userRef ? { userRef } : undefined;
  const badges = useLatestResponse(() => dispatch(fetchBadgesGet({ networkRef })), viewer);
  const memberships = useLatestResponse((of) => dispatch(fetchMembershipsMyGet(of)), viewer);
  const refresh = () => {
    badges.reload();
    memberships.reload();
    // Keep the stored locations if the request fails.
    dispatch(fetchOrganizationsGet({ networkRef })).catch(() => undefined);
  };
  useOnReconnect(refresh);

  return <AppStateListener onAppStateActive={refresh} />;
}
