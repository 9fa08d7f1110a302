import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { getColumns, getColumnWidths } from './columns';

function areInvoicesShown(chargeCardEnabled: boolean, payers: Payer[]) {
  const columns = getColumns(getColumnWidths({ chargeCardEnabled } as Organization, payers));
  expect(columns.reduce((sum, { width }) => sum + width, 0)).toBeCloseTo(100);
  return columns.some(({ column }) => column === 'billBalanceTotal');
}

test('shows the invoices column if the location issues invoices, or a payer still has an open one', () => {
  expect(areInvoicesShown(true, [])).toBe(true);
  expect(areInvoicesShown(false, [{}, { billBalanceTotal: -119 }])).toBe(true);
});

test('hides the invoices column if the location issues no invoices, and all are paid', () => {
  expect(areInvoicesShown(false, [{ billBalanceTotal: 0 }])).toBe(false);
});
