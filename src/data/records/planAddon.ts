/** A further priced line of one subscription. */
export interface PlanAddon {
  id: string;
  title: string;
  amount: number;
  createDate?: string;
  taxEnabled?: boolean;
  taxIsInclusive?: boolean;
  taxRate?: number;
}
