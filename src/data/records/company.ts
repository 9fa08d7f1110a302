import type { Subscription } from './subscription';

/** A client company of a location. A deleted one keeps its record. */
export interface Company extends Subscription {
  id: string;
  organizationRef: string;
  title: string;
  createDate?: string;
  deleteDate?: string | null;
  membershipsCount?: number;
  billAutoChargeFailed?: boolean;
  creditBalance?: number;
  dayPassBalance?: number;
}
