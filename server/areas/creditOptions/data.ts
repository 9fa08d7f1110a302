import type { CreditOption } from '@/data/records/creditOption';

/** Stored without `priceDiscounted`, which depends on the buyer. */
export type StoredCreditOption = Omit<CreditOption, 'priceDiscounted'>;

interface CreditOptionsData {
  creditOptions: StoredCreditOption[];
}
declare module '../../data/data' {
  interface Data extends CreditOptionsData {}
}

const sampleCreditOptions: [organizationRef: string, amount: number, price: number, description?: string][] = [
  ['harbor-pier', 10, 45],
  ['harbor-pier', 50, 200, 'Enough for a month of meetings.'],
  ['harbor-pier', 2.5, 12],
  ['harbor-pier', 250, 900, 'For teams that meet every day, and want to think of credits no more than twice a year.'],
  ['old-town-studios', 20, 80],
];

export const createData = (): CreditOptionsData => ({
  creditOptions: sampleCreditOptions.map(([organizationRef, amount, price, description], index) => ({
    id: `credits-${index + 1}`,
    organizationRef,
    amount,
    price,
    description,
    createDate: new Date(Date.UTC(2026, 0, index + 1)).toISOString(),
  })),
});
