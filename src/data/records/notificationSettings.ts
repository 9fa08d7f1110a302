type Switches<Event extends string> = { [_ in Event]?: boolean };
export type CreatedByField = 'createdByAdmin' | 'createdByMember' | 'createdByNetworkMember' | 'createdByPublic';

/** Which notifications the signed-in administrator receives, by the role of the user who causes them. */
export interface NotificationSettings {
  application: Switches<CreatedByField>;
  creditOption: Switches<'purchasedByAdmin' | 'purchasedByMember'>;
  deskBooking: Switches<CreatedByField | 'deleted'>;
  eventTicket: Switches<CreatedByField | 'deleted'>;
  invoice: Switches<'paymentSucceeded' | 'paymentFailed'>;
  order: Switches<CreatedByField>;
  roomBooking: Switches<CreatedByField | 'deleted'>;
}
