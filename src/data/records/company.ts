import type { Payer } from './payer';
import type { Subscription } from './subscription';

/** Which purchases the members may put on the company's invoice, beside its managers. */
type MemberPurchases = {
  [Purchase in 'RoomBooking' | 'DeskBooking' | 'Event' | 'Service' | 'Credits' as `billMembers${Purchase}`]?: boolean;
};

/** A client company of a location. A deleted one keeps its record. */
export interface Company extends Payer, Subscription, MemberPurchases {
  id: string;
  organizationRef: string;
  title: string;
  /** Gets the invoices beside the managers. */
  email?: string;
  createDate?: string;
  deleteDate?: string | null;
  membershipsCount?: number;
}
