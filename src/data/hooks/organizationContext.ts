import { createContext, useContext } from 'react';
import type { Membership, NetworkMember, RoleType } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useSelectorUserRef } from '@/data/selectors/user';

/** The location that a page or dialog is about, and what the viewer is there. */
export interface OrganizationContextValue {
  organization: Organization;
  /** Absent for somebody who belongs to no location of the network. */
  membership: Membership | NetworkMember | undefined;
  roleType: RoleType | undefined;
  isAdmin: boolean;
  /** Absent for somebody who has not signed in. */
  userRef: string | undefined;
}

/** The app provides it around every page and dialog of a location, once all of it is known. */
export const OrganizationContext = createContext<OrganizationContextValue | undefined>(undefined);

export function useOrganizationContext(): OrganizationContextValue {
  const place = useContext(OrganizationContext);
  if (!place) throw new Error('Only the pages and dialogs of a location have a place.');
  return place;
}

/** Who looks at the screen, as far as the server's answers depend on it: the user, and on a location's pages their role. */
export function useViewer(): Pick<OrganizationContextValue, 'userRef'> &
  Partial<Pick<OrganizationContextValue, 'roleType'>> {
  const signedInUserRef = useSelectorUserRef();
  const place = useContext(OrganizationContext);
  return place ? { userRef: place.userRef, roleType: place.roleType } : { userRef: signedInUserRef };
}
