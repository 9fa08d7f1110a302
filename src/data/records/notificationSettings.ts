type Switches<Event extends string> = { [_ in Event]?: boolean };
type CreatedByAnybody = 'createdByAdmin' | 'createdByMember' | 'createdByNetworkMember' | 'createdByPublic';

/** Which notifications the signed-in administrator receives, by the role of the user who causes them. */
export interface NotificationSettings {
  application: Switches<CreatedByAnybody>;
  creditOption: Switches<'purchasedByAdmin' | 'purchasedByMember'>;
  deskBooking: Switches<CreatedByAnybody | 'deleted'>;
  eventTicket: Switches<CreatedByAnybody | 'deleted'>;
  invoice: Switches<'paymentSucceeded' | 'paymentFailed'>;
  order: Switches<CreatedByAnybody>;
  roomBooking: Switches<CreatedByAnybody | 'deleted'>;
}
