import { useIntl } from 'react-intl';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { usePlace } from '@/data/hooks/place';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipSelectedByMembershipIdInRoute } from '@/data/selectors/memberships';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { membershipTexts } from '@/features/membership/rules/texts';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { PageLadder, type PageLadderProps } from '@/ui/pages/PageLadder';

interface MemberLadderProps extends Pick<PageLadderProps<Membership>, 'closedText' | 'children'> {
  /** The feature that the page is about, where the location can turn it off. */
  isEnabled?: boolean;
}

/** Decides what the administrators' pages about one member show, who may be a former one. */
export function MemberLadder({ isEnabled = true, ...props }: MemberLadderProps) {
  const intl = useIntl();
  const { isAdmin } = usePlace();
  const load = useLoadInView(fetchMembershipGet, { membershipId: useRouteParameter('membershipSelectedId') ?? '' });
  const member = useSelectorMembershipSelectedByMembershipIdInRoute();

  return (
    <PageLadder
      {...props}
      load={load}
      // Whose records the pages below ask for depends on the account.
      record={member?.userRef ? member : undefined}
      hasAccess={isAdmin && isEnabled}
      missingText={intl.formatMessage(membershipTexts.memberMissing)}
    />
  );
}
