import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import type { Visit } from '@/data/records/visit';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { SectionGroup } from '@/ui/sections/SectionGroup';

export function SectionHost({ host, href }: { host: User; href?: string }) {
  const intl = useIntl();
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Host' })}>
      <ButtonFullWithPhoto
        label={getUserFullNameOrDeleted({ intl, user: host })}
        photoUrl={host.photoUrl}
        href={href}
      />
    </SectionGroup>
  );
}

/** The host of a visit, with a link to their profile at the location. */
export function SectionHostOfVisit({ visit }: { visit: Pick<Visit, 'userHost' | 'membershipRefHost'> }) {
  const { isAdmin, organization } = useOrganizationContext();
  const { userHost, membershipRefHost: membershipId } = visit;
  if (!userHost) return null;
  const href = getCommunityMemberOrProfilePathname({
    isAdmin,
    membershipId,
    organizationId: organization.id,
    userId: userHost.id,
  });
  return <SectionHost host={userHost} href={href} />;
}
