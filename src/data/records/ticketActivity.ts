import type { Media } from './media';
import type { TicketStatusType } from './ticket';
import type { User } from './user';

export const TICKET_ACTIVITY_TYPE_TICKET_CREATED = 'ticketCreated';
export const TICKET_ACTIVITY_TYPE_COMMENT = 'comment';
export const TICKET_ACTIVITY_TYPE_STATUS_UPDATED = 'statusUpdated';
export const TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED = 'assigneeUpdated';

/** An entry of a ticket's history. */
export interface TicketActivity {
  id: string;
  ticketRef: string;
  type:
    | typeof TICKET_ACTIVITY_TYPE_TICKET_CREATED
    | typeof TICKET_ACTIVITY_TYPE_COMMENT
    | typeof TICKET_ACTIVITY_TYPE_STATUS_UPDATED
    | typeof TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED;
  createDate: string;
  /** Who acted. */
  user: User;
  userRef: string;
  membershipRef?: string;
  /** Of a creation. */
  membershipRefRequester?: string;
  /** Of a comment, which has one of the two. */
  text?: string;
  media?: Media;
  /** Of a change of the status. */
  ticketStatusAfter?: TicketStatusType;
  /** Of a change of the assignee. */
  userRefAssigneeBefore?: string | null;
  userAssigneeBefore?: User | null;
  membershipRefAssigneeBefore?: string;
  userRefAssigneeAfter?: string | null;
  userAssigneeAfter?: User | null;
  membershipRefAssigneeAfter?: string;
}
