type Switches<Event extends string> = { [_ in Event]?: boolean };
type CreatedByAnybody = 'createdByAdmin' | 'createdByMember' | 'createdByNetworkMember' | 'createdByPublic';

/** What the signed-in administrator is told about, by the kind of person who caused it. */
export interface NotificationSettings {
  application: Switches<CreatedByAnybody>;
  creditOption: Switches<'purchasedByAdmin' | 'purchasedByMember'>;
  deskBooking: Switches<CreatedByAnybody | 'deleted'>;
  eventTicket: Switches<CreatedByAnybody | 'deleted'>;
  invoice: Switches<'paymentSucceeded' | 'paymentFailed'>;
  order: Switches<CreatedByAnybody>;
  roomBooking: Switches<CreatedByAnybody | 'deleted'>;
}
