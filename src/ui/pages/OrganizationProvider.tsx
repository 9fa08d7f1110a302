import { type ReactNode, useContext, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { selectViewerMembership } from '@/data/selectors/memberships';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { selectAreMembershipsLoaded, selectIsSignInStateLoaded, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { CanShowStoredDataContext } from './CanShowStoredDataContext';
import { PageLoadGate } from './PageLoadGate';

interface OrganizationProviderProps {
  organizationId: string;
  /** Rendered until the location is loaded, if `children` set the header. */
  header?: ReactNode;
  children: ReactNode;
}

/** Provides a location and the user's role there. Renders `children` once both are loaded. */
export function OrganizationProvider({ organizationId, header, children }: OrganizationProviderProps) {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const organization = useAppSelector((state) => selectOrganizationById(state, organizationId));
  const membership = useAppSelector((state) => selectViewerMembership(state, organizationId));
  const isViewerKnown = useAppSelector(selectIsSignInStateLoaded);
  const isRoleKnown = useAppSelector(selectAreMembershipsLoaded) || membership !== undefined;
  const canShowStoredData = useContext(CanShowStoredDataContext);
  const isStored = organization !== undefined && isRoleKnown;

  const load = useLatestResponse(
    () =>
      Promise.all([
        (canShowStoredData && organization) || dispatch(fetchOrganizationGet({ organizationId })),
        isRoleKnown || (userRef && dispatch(fetchMembershipsMyGet({ userRef }))),
      ]),
    isStored && canShowStoredData ? undefined : { organizationId, userRef },
  );
  const isKnown = isStored && (canShowStoredData || load.response !== undefined);

  const roleType = membership?.roleType;
  const place = isKnown
    ? { organization, membership, roleType, isAdmin: isMembershipRoleTypeAdmin(roleType), userRef }
    : undefined;

  // Keep the previous context while the user signs in on this screen, until the new role is loaded.
  const [lastPlace, setLastPlace] = useState<OrganizationContextValue>();
  if (place && !shallowEqual(place, lastPlace)) setLastPlace(place);
  const shownPlace = place ?? (organization && !load.error ? lastPlace : undefined);

  if (shownPlace) return <OrganizationContext value={shownPlace}>{children}</OrganizationContext>;
  return (
    <>
      {header}
      <PageLoadGate load={{ ...load, isLoading: load.isLoading || !isViewerKnown }} record={undefined}>
        {() => null}
      </PageLoadGate>
    </>
  );
}
