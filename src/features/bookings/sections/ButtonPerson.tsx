import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

interface ButtonPersonProps {
  user: User | undefined;
  membershipId: string | undefined;
  buttonRight?: ReactNode;
}

/** A member with their company. Opens the member's page. */
export function ButtonPerson({ user, membershipId, buttonRight }: ButtonPersonProps) {
  const intl = useIntl();
  const { isAdmin, organization } = useOrganizationContext();
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user })}
      description={user?.company?.title}
      photoUrl={user?.photoUrl}
      href={getCommunityMemberOrProfilePathname({
        isAdmin,
        membershipId,
        organizationId: organization.id,
        userId: user?.id,
      })}
      buttonRight={buttonRight}
    />
  );
}
