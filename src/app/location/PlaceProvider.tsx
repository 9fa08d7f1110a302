import { type ReactNode, useContext, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { type Place, PlaceContext } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { selectMembershipByOrganizationId } from '@/data/selectors/memberships';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { selectAreMembershipsKnown, selectIsViewerKnown, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageLadder } from '@/ui/pages/PageLadder';
import { StoredRecordsTrust } from '@/ui/pages/storedRecordsTrust';

interface PlaceProviderProps {
  organizationId: string;
  children: ReactNode;
}

/** Provides the location and the user's role there. Renders the page or modal once both are loaded. */
export function PlaceProvider({ organizationId, children }: PlaceProviderProps) {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const organization = useAppSelector((state) => selectOrganizationById(state, organizationId));
  const membership = useAppSelector((state) => selectMembershipByOrganizationId(state, organizationId));
  const isViewerKnown = useAppSelector(selectIsViewerKnown);
  const isRoleKnown = useAppSelector(selectAreMembershipsKnown) || membership !== undefined;
  const isStoredTrusted = useContext(StoredRecordsTrust);
  const isStored = organization !== undefined && isRoleKnown;

  const load = useLatestAnswer(
    () =>
      Promise.all([
        (isStoredTrusted && organization) || dispatch(fetchOrganizationGet({ organizationId })),
        isRoleKnown || (userRef && dispatch(fetchMembershipsMyGet({ userRef }))),
      ]),
    isStored && isStoredTrusted ? undefined : { organizationId, userRef },
  );
  const isKnown = isStored && (isStoredTrusted || load.answer !== undefined);

  const roleType = membership?.roleType;
  const place = isKnown
    ? { organization, membership, roleType, isAdmin: isMembershipRoleTypeAdmin(roleType), userRef }
    : undefined;

  // Keep the previous context while the user signs in on this screen, until the new role is loaded.
  const [lastPlace, setLastPlace] = useState<Place>();
  if (place && !shallowEqual(place, lastPlace)) setLastPlace(place);
  const shownPlace = place ?? (organization && !load.error ? lastPlace : undefined);

  if (shownPlace) return <PlaceContext value={shownPlace}>{children}</PlaceContext>;
  return (
    <>
      <HeaderForPages />
      <PageLadder
        load={{ ...load, isLoading: load.isLoading || !isViewerKnown, isRefreshing: false }}
        record={undefined}
      >
        {() => null}
      </PageLadder>
    </>
  );
}
