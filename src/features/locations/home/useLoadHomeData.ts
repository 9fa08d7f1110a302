import { useState } from 'react';
import { fetchBadgesGet } from '@/data/calls/badges';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { useIsPageVisible } from '@/data/hooks/useIsPageVisible';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { LoadState } from '@/data/hooks/useLoad';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { selectAreWidgetsLoaded, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { useOnScreenRefocus } from '@/ui/navigation/useOnScreenRefocus';
import { fetchCompaniesMyGet } from '../api/fetchCompaniesMyGet';
import { fetchWidgetsGet } from '../api/fetchWidgetsGet';

interface HomeLoadState extends LoadState {
  /** Whether to wait for the cards of the carousel, because they would move the boxes below them. */
  areWidgetsAwaited: boolean;
  /** Refetches everything, for pull-to-refresh. */
  refresh: () => void;
}

/** How long the page waits for the first response with the user's cards, in milliseconds. */
const WIDGETS_TIMEOUT = 5000;

/** Fetches the data of the home page. Stored data is shown in the meantime, so errors only matter if there is none. */
export function useLoadHomeData(): HomeLoadState {
  const dispatch = useAppDispatch();
  const isInFront = useIsPageVisible();
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();

  const locations = usePageResponse(
    (viewer) =>
      Promise.all([
        dispatch(fetchOrganizationsGet(viewer)),
        viewer.userRef && dispatch(fetchMembershipsMyGet({ userRef: viewer.userRef })),
      ]),
    { networkRef, userRef },
  );
  useOnScreenRefocus(locations.reload);
  /** The user whose cards the page no longer waits for. */
  const [widgetsOverdueOf, setWidgetsOverdueOf] = useState<string>();
  // Only fetch widgets while the home page is visible. After a deep link, another page covers it.
  const widgets = usePageResponse(
    (viewerRef) => {
      const stopWaiting = () => setWidgetsOverdueOf(viewerRef);
      const timer = setTimeout(stopWaiting, WIDGETS_TIMEOUT);
      return dispatch(fetchWidgetsGet()).finally(() => {
        clearTimeout(timer);
        stopWaiting();
      });
    },
    isInFront ? userRef : undefined,
  );
  useLatestResponse(() => dispatch(fetchCompaniesMyGet()), userRef);

  const { submit: refresh, isSubmitting: isRefreshing } = useSubmit(async () => {
    const badges = userRef && dispatch(fetchBadgesGet({ networkRef })).catch(() => undefined);
    await Promise.all([locations.reload(), widgets.reload(), badges]);
  });

  const areWidgetsLoaded = useAppSelector(selectAreWidgetsLoaded);
  const areWidgetsAwaited = !areWidgetsLoaded && widgetsOverdueOf !== userRef;

  const { isLoading, error, reload } = locations;
  return { isLoading, error, areWidgetsAwaited, isRefreshing, reload, refresh };
}
