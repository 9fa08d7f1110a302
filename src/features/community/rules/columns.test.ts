import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { getColumns, getColumnWidths } from './columns';

test.each<[string, boolean, Payer[], boolean]>([
  ['while a location invoices', true, [], true],
  ['where it does no more, and all is paid', false, [{ billBalanceTotal: 0 }], false],
  ['where it does no more, and somebody still owes', false, [{}, { billBalanceTotal: -119 }], true],
])('administrators see a column of invoices %s', (_, chargeCardEnabled, payers, isShown) => {
  const columns = getColumns(getColumnWidths({ chargeCardEnabled } as Organization, payers));
  expect(columns.some(({ column }) => column === 'billBalanceTotal')).toBe(isShown);
  expect(columns.reduce((sum, { width }) => sum + width, 0)).toBeCloseTo(100);
});
