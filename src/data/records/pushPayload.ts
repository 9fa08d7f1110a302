type Field =
  | 'route'
  | 'organizationId'
  | 'activityId'
  | 'billId'
  | 'deskBookingId'
  | 'eventId'
  | 'membershipRequestId'
  | 'roomBookingId'
  | 'ticketId'
  | 'transactionId'
  | 'userId'
  | 'visitId'
  | 'visitRequestId';

/** What the server attaches to a push. A type has the few fields that its page needs. */
export interface PushPayload extends Partial<Record<Field, string>> {
  type: string;
}
