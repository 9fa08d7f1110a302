import type { PlanGoods } from './goods';
import type { Payer } from './payer';
import type { Subscription } from './subscription';

/** Which purchases members who aren't managers can put on the company's invoice. */
type MemberPurchaseSwitches = Partial<Record<`billMembers${PlanGoods}`, boolean>>;

/** A company at a location. Deleted companies keep their record. */
export interface Company extends Payer, Subscription, MemberPurchaseSwitches {
  id: string;
  organizationRef: string;
  title: string;
  /** Receives the invoices in addition to the managers. */
  email?: string;
  createDate?: string;
  deleteDate?: string | null;
  membershipsCount?: number;
}

/** A company to which a room or desk is assigned. Only administrators see the dates. */
export interface AssignedCompany extends Pick<Company, 'id' | 'title' | 'createDate'> {
  subscription?: { startDate?: string; endDate?: string };
}
