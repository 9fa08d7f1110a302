import { createContext, useContext } from 'react';
import type { Membership, NetworkMember, RoleType } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useSelectorUserRef } from '@/data/selectors/user';

/** The location of a page or dialog, and the viewer's role there. */
export interface OrganizationContextValue {
  organization: Organization;
  /** Undefined for users without a membership in the network. */
  membership: Membership | NetworkMember | undefined;
  roleType: RoleType | undefined;
  isAdmin: boolean;
  /** Undefined for guests. */
  userRef: string | undefined;
}

/** Provided around every page and dialog of a location, once the location and the viewer's membership are loaded. */
export const OrganizationContext = createContext<OrganizationContextValue | undefined>(undefined);

export function useOrganizationContext(): OrganizationContextValue {
  const context = useContext(OrganizationContext);
  if (!context) throw new Error('useOrganizationContext is only available on the pages and dialogs of a location.');
  return context;
}

/** Returns the user, and on a location's pages their role. Responses of the server depend on both. */
export function useViewer(): Pick<OrganizationContextValue, 'userRef'> &
  Partial<Pick<OrganizationContextValue, 'roleType'>> {
  const signedInUserRef = useSelectorUserRef();
  const context = useContext(OrganizationContext);
  return context ? { userRef: context.userRef, roleType: context.roleType } : { userRef: signedInUserRef };
}
