import type { Media } from './media';
import type { TicketStatusType } from './ticket';
import type { User } from './user';

export const TICKET_ACTIVITY_TYPE_TICKET_CREATED = 'ticketCreated';
export const TICKET_ACTIVITY_TYPE_COMMENT = 'comment';
export const TICKET_ACTIVITY_TYPE_STATUS_UPDATED = 'statusUpdated';
export const TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED = 'assigneeUpdated';

/** An entry in the history of a ticket. */
export interface TicketActivity {
  id: string;
  ticketRef: string;
  type:
    | typeof TICKET_ACTIVITY_TYPE_TICKET_CREATED
    | typeof TICKET_ACTIVITY_TYPE_COMMENT
    | typeof TICKET_ACTIVITY_TYPE_STATUS_UPDATED
    | typeof TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED;
  createDate: string;
  /** The user who made the change. */
  user: User;
  userRef: string;
  membershipRef?: string;
  /** Only for a new ticket. */
  membershipRefRequester?: string;
  /** Only for a comment, which has either `text` or `media`. */
  text?: string;
  media?: Media;
  /** Only for a change of the status. */
  ticketStatusAfter?: TicketStatusType;
  /** Only for a change of the assignee. */
  userRefAssigneeBefore?: string | null;
  userAssigneeBefore?: User | null;
  membershipRefAssigneeBefore?: string;
  userRefAssigneeAfter?: string | null;
  userAssigneeAfter?: User | null;
  membershipRefAssigneeAfter?: string;
}
