import { fetchBadgesGet } from '@/data/calls/badges';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { useIsPageInFront } from '@/data/hooks/useIsPageInFront';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import type { Load } from '@/data/hooks/useLoad';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { useScreenReturn } from '@/ui/navigation/useScreenReturn';
import { fetchCompaniesMyGet } from '../api/fetchCompaniesMyGet';
import { fetchWidgetsGet } from '../api/fetchWidgetsGet';

interface HomeLoad extends Load {
  /** For the user's own wish: asks for everything. */
  refresh: () => void;
}

/** Keeps the home page fresh. What is stored shows meanwhile, so failures matter only while there is nothing. */
export function useHomeLoad(): HomeLoad {
  const dispatch = useAppDispatch();
  const isInFront = useIsPageInFront();
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();

  const locations = usePageAnswer(
    (viewer) =>
      Promise.all([
        dispatch(fetchOrganizationsGet(viewer)),
        viewer.userRef && dispatch(fetchMembershipsMyGet({ userRef: viewer.userRef })),
      ]),
    { networkRef, userRef },
  );
  useScreenReturn(locations.reload);
  // Whoever opens a page by its link has the home page below it, and may never look at that.
  const widgets = useLatestAnswer(() => dispatch(fetchWidgetsGet()), isInFront ? userRef : undefined);
  useLatestAnswer(() => dispatch(fetchCompaniesMyGet()), userRef);

  const { submit: refresh, isSubmitting: isRefreshing } = useSubmit(async () => {
    const badges = userRef && dispatch(fetchBadgesGet({ networkRef })).catch(() => undefined);
    await Promise.all([locations.reload(), widgets.reload(), badges]);
  });

  const { isLoading, error, reload } = locations;
  return { isLoading, error, isRefreshing, reload, refresh };
}
