import type { CoveredGoods } from './goods';
import type { Payer } from './payer';
import type { Subscription } from './subscription';

/** Which purchases the members may put on the company's invoice, beside its managers. */
type MemberPurchases = Partial<Record<`billMembers${CoveredGoods}`, boolean>>;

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

/** A company that holds a room or a desk. Only administrators hear since when, and until when. */
export interface HoldingCompany extends Pick<Company, 'id' | 'title' | 'createDate'> {
  subscription?: { startDate?: string; endDate?: string };
}
