/** What the server attaches to a push. A type uses the few fields that its page needs. */
export interface PushPayload
  extends Record<
    | 'type'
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
    | 'visitRequestId',
    string
  > {}
