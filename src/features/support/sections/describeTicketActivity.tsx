import type { ReactNode } from 'react';
import type { IntlShape } from 'react-intl';
import type { Ticket } from '@/data/records/ticket';
import {
  TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
  TICKET_ACTIVITY_TYPE_COMMENT,
  TICKET_ACTIVITY_TYPE_STATUS_UPDATED,
  TICKET_ACTIVITY_TYPE_TICKET_CREATED,
  type TicketActivity,
} from '@/data/records/ticketActivity';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ActionLinkCommunityMemberOrProfile } from '@/ui/buttons/ActionLinkCommunityMemberOrProfile';
import { getTicketStatusTranslated } from '../rules/ticketLabels';

/**
 * Describes an activity in words that follow the user's name, such as "created this ticket". Returns undefined for
 * types that this version of the app doesn't support.
 */
export function describeTicketActivity(intl: IntlShape, activity: TicketActivity, ticket: Ticket): ReactNode {
  const link = (user: User | null | undefined, membershipId: string | undefined) => {
    const name = getUserFullNameOrDeleted({ intl, user: user ?? undefined });
    if (!user) return name;
    return (
      <ActionLinkCommunityMemberOrProfile
        key="user"
        membershipId={membershipId}
        organizationId={ticket.organizationRef}
        userId={user.id}
      >
        {name}
      </ActionLinkCommunityMemberOrProfile>
    );
  };

  switch (activity.type) {
    case TICKET_ACTIVITY_TYPE_TICKET_CREATED:
      if (!ticket.userRequester || ticket.userRequester.id === activity.userRef)
        return intl.formatMessage({ defaultMessage: 'created this ticket' });
      return intl.formatMessage(
        { defaultMessage: 'created this ticket for {user}' },
        { user: link(ticket.userRequester, activity.membershipRefRequester) },
      );
    case TICKET_ACTIVITY_TYPE_COMMENT:
      return activity.text ?? '';
    case TICKET_ACTIVITY_TYPE_STATUS_UPDATED:
      return intl.formatMessage(
        { defaultMessage: 'changed status to {status}' },
        { status: getTicketStatusTranslated(intl, activity.ticketStatusAfter) },
      );
    case TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED:
      if (activity.userRefAssigneeBefore && !activity.userRefAssigneeAfter)
        return intl.formatMessage(
          { defaultMessage: 'removed {assigneeBefore} from this ticket' },
          { assigneeBefore: link(activity.userAssigneeBefore, activity.membershipRefAssigneeBefore) },
        );
      return intl.formatMessage(
        { defaultMessage: 'assigned {assigneeAfter} to this ticket' },
        { assigneeAfter: link(activity.userAssigneeAfter, activity.membershipRefAssigneeAfter) },
      );
    default:
      return undefined;
  }
}
