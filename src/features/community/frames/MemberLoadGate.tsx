import { useIntl } from 'react-intl';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipSelectedByMembershipIdInRoute } from '@/data/selectors/memberships';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { membershipTexts } from '@/features/membership/rules/texts';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageLoadGate, type PageLoadGateProps } from '@/ui/pages/PageLoadGate';

interface MemberLoadGateProps extends Pick<PageLoadGateProps<Membership>, 'unavailableText' | 'children'> {
  /** Whether the feature of this page is enabled at the location. */
  isEnabled?: boolean;
}

/** The load gate of an administrator's page about a current or former member. */
export function MemberLoadGate({ isEnabled = true, ...props }: MemberLoadGateProps) {
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  const load = useLoadOnFocus(fetchMembershipGet, { membershipId: useRouteParameter('membershipSelectedId') ?? '' });
  const member = useSelectorMembershipSelectedByMembershipIdInRoute();

  return (
    <PageLoadGate
      {...props}
      load={load}
      // The pages fetch the records of this user, so they need the user's id.
      record={member?.userRef ? member : undefined}
      hasAccess={isAdmin && isEnabled}
      notFoundText={intl.formatMessage(membershipTexts.memberMissing)}
    />
  );
}
