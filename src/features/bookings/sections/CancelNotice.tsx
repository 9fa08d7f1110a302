import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { formatUserName } from '@/data/texts/names';
import { ActionLinkCommunityMemberOrProfile } from '@/ui/buttons/ActionLinkCommunityMemberOrProfile';

const cancellationTexts: Record<
  'booking' | 'ticket' | 'order',
  { withUser?: MessageDescriptor; withoutUser: MessageDescriptor }
> = {
  booking: defineMessages({
    withoutUser: { defaultMessage: 'This booking was canceled on {date}.' },
    withUser: { defaultMessage: 'This booking was canceled by {userName} on {date}.' },
  }),
  ticket: defineMessages({
    withoutUser: { defaultMessage: 'This ticket was canceled on {date}.' },
    withUser: { defaultMessage: 'This ticket was canceled by {userName} on {date}.' },
  }),
  order: defineMessages({
    withoutUser: { defaultMessage: 'This order was canceled on {date}.' },
  }),
};

export interface CancelNoticeProps {
  kind: keyof typeof cancellationTexts;
  record: {
    organizationRef?: string;
    deleteDate?: string | null;
    userDeletedBy?: User;
    membershipRefDeletedBy?: string;
  };
  /** Time zone of the cancelled item, if it differs from that of the page's location. */
  timezoneId?: string;
}

/** Shows when a record was cancelled, and by whom if known. */
export function CancelNotice({ kind, record, timezoneId }: CancelNoticeProps) {
  const { deleteDate, membershipRefDeletedBy: membershipId, organizationRef: organizationId, userDeletedBy } = record;
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const name = formatUserName(userDeletedBy);
  const { withoutUser, withUser } = cancellationTexts[kind];
  const date = deleteDate ? formatDate(intl, deleteDate, getDateTimeConfig(timezoneId ?? organization.timezoneId)) : '';

  if (!name || !withUser) return intl.formatMessage(withoutUser, { date });
  return intl.formatMessage(withUser, {
    date,
    userName: (
      <ActionLinkCommunityMemberOrProfile
        key="userName"
        membershipId={membershipId}
        organizationId={organizationId}
        userId={userDeletedBy?.id}
      >
        {name}
      </ActionLinkCommunityMemberOrProfile>
    ),
  });
}
