import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { formatUserName } from '@/data/texts/names';
import { ActionLinkCommunityMemberOrProfile } from '@/ui/buttons/ActionLinkCommunityMemberOrProfile';

const cancellationTexts: Record<
  'booking' | 'ticket' | 'order',
  { bySomebody?: MessageDescriptor; byNobody: MessageDescriptor }
> = {
  booking: defineMessages({
    byNobody: { defaultMessage: 'This booking was canceled on {date}.' },
    bySomebody: { defaultMessage: 'This booking was canceled by {userName} on {date}.' },
  }),
  ticket: defineMessages({
    byNobody: { defaultMessage: 'This ticket was canceled on {date}.' },
    bySomebody: { defaultMessage: 'This ticket was canceled by {userName} on {date}.' },
  }),
  order: defineMessages({
    byNobody: { defaultMessage: 'This order was canceled on {date}.' },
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
  /** Of the place, if that is not the location of the page. */
  timezoneId?: string;
}

/** When something was cancelled, and by whom where that is known. */
export function CancelNotice({ kind, record, timezoneId }: CancelNoticeProps) {
  const { deleteDate, membershipRefDeletedBy: membershipId, organizationRef: organizationId, userDeletedBy } = record;
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const name = formatUserName(userDeletedBy);
  const { byNobody, bySomebody } = cancellationTexts[kind];
  const date = deleteDate ? formatDate(intl, deleteDate, getDateTimeConfig(timezoneId ?? organization.timezoneId)) : '';

  if (!name || !bySomebody) return intl.formatMessage(byNobody, { date });
  return intl.formatMessage(bySomebody, {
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
