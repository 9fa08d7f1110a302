import type { ReactNode } from 'react';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { ActionLinkPrimary } from './ActionLinkPrimary';

interface ActionLinkCommunityMemberOrProfileProps {
  membershipId?: Membership['id'];
  organizationId?: string;
  userId?: string;
  /** Runs before the page opens. */
  onTap?: () => void;
  children: ReactNode;
}

/** Somebody's name within a text, which leads to them: administrators to the member, everybody else to the profile. */
export function ActionLinkCommunityMemberOrProfile({
  onTap,
  children,
  ...person
}: ActionLinkCommunityMemberOrProfileProps) {
  const place = useOrganizationContext();
  // Of another location they may be no administrator.
  const isAdmin = place.isAdmin && person.organizationId === place.organization.id;
  return (
    <ActionLinkPrimary href={getCommunityMemberOrProfilePathname({ ...person, isAdmin })} onTap={onTap}>
      {children}
    </ActionLinkPrimary>
  );
}
