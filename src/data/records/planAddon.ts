/** An additional item of a subscription with its own price. */
export interface PlanAddon {
  id: string;
  title: string;
  amount: number;
  createDate?: string;
  taxEnabled?: boolean;
  taxIsInclusive?: boolean;
  taxRate?: number;
}
