import type { ReactNode } from 'react';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { ActionLinkPrimary } from './ActionLinkPrimary';

interface ActionLinkCommunityMemberOrProfileProps {
  membershipId?: Membership['id'];
  organizationId?: string;
  userId?: string;
  /** Called before the page opens. */
  onTap?: () => void;
  children: ReactNode;
}

/** A user's name that links to their member page for administrators, and to their profile for everyone else. */
export function ActionLinkCommunityMemberOrProfile({
  onTap,
  children,
  ...person
}: ActionLinkCommunityMemberOrProfileProps) {
  const place = useOrganizationContext();
  // The viewer may be an administrator of the current location, but not of the linked user's.
  const isAdmin = place.isAdmin && person.organizationId === place.organization.id;
  return (
    <ActionLinkPrimary href={getCommunityMemberOrProfilePathname({ ...person, isAdmin })} onTap={onTap}>
      {children}
    </ActionLinkPrimary>
  );
}
