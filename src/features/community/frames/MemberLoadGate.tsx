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
  /** The feature that the page is about, where the location can turn it off. */
  isEnabled?: boolean;
}

/** Decides what the administrators' pages about one member show, who may be a former one. */
export function MemberLoadGate({ isEnabled = true, ...props }: MemberLoadGateProps) {
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  const load = useLoadOnFocus(fetchMembershipGet, { membershipId: useRouteParameter('membershipSelectedId') ?? '' });
  const member = useSelectorMembershipSelectedByMembershipIdInRoute();

  return (
    <PageLoadGate
      {...props}
      load={load}
      // Whose records the pages below ask for depends on the account.
      record={member?.userRef ? member : undefined}
      hasAccess={isAdmin && isEnabled}
      notFoundText={intl.formatMessage(membershipTexts.memberMissing)}
    />
  );
}
