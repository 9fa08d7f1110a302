import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { getDateTimeConfig } from '@/data/helpers/dateFormats';
import { formatUserName } from '@/data/helpers/names';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useSelectorMembershipByOrganizationIdAndUserIdInProps } from '@/data/selectors/memberships';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';

interface SectionFooterDeleteNoticeProps {
  /** Of a room or a desk. */
  booking: Pick<RoomBooking, 'deleteDate' | 'membershipRefDeletedBy' | 'organizationRef' | 'userDeletedBy'>;
  /** Runs before the page of whoever cancelled opens. */
  onProfileUserTap?: () => void;
}

/** When a booking was cancelled, and by whom where that is known. */
export function SectionFooterDeleteNotice({ booking, onProfileUserTap }: SectionFooterDeleteNoticeProps) {
  const { deleteDate, membershipRefDeletedBy: membershipId, organizationRef: organizationId, userDeletedBy } = booking;
  const intl = useIntl();
  const viewer = useSelectorMembershipByOrganizationIdAndUserIdInProps(organizationId);
  const name = formatUserName(userDeletedBy);
  const date = intl.formatDate(deleteDate ?? undefined, getDateTimeConfig());

  if (!name) return intl.formatMessage({ defaultMessage: 'This booking was canceled on {date}.' }, { date });
  const isAdmin = isMembershipRoleTypeAdmin(viewer?.roleType);
  const href = getCommunityMemberOrProfilePathname({
    isAdmin,
    membershipId,
    organizationId,
    userId: userDeletedBy?.id,
  });
  return intl.formatMessage(
    { defaultMessage: 'This booking was canceled by {userName} on {date}.' },
    {
      date,
      userName: (
        <ActionLinkPrimary key="userName" href={href} onTap={onProfileUserTap}>
          {name}
        </ActionLinkPrimary>
      ),
    },
  );
}
