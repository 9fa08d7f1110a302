import type { Company } from '@/data/records/company';
import { getItemsCompanies, getSortByAfterTap, parseSortBy } from './searchAndSort';

const NOW = Date.parse('2026-03-10T12:00:00Z');

const company = (title: string, fields: Partial<Company> = {}): Company => ({
  id: title,
  organizationRef: 'pier',
  title,
  ...fields,
});
const card = (type: string, mask = '1') => ({ paymentMethod: { type: 'card' as const, card: { type }, mask } });

/** Sorted by name, as in the store. */
const companies = [
  company('Acme', {
    planPeriod: 'MONTH',
    planTitle: 'Team',
    planDateStart: '2026-01-01',
    planNextIntervalDateStart: '2026-04-01',
    planDateEnd: '2026-12-31',
    billBalanceTotal: -50,
    ...card('visa'),
  }),
  company('Brightside', { billBalanceTotal: 20 }),
  company('Cargo', {
    planPeriod: 'MONTH',
    planTitle: 'flex ',
    // Not started yet. It renews one period after its start.
    planDateStart: '2026-03-20',
    planNextIntervalDateStart: '2026-04-20',
    paymentMethod: { type: 'bankAccount', bankAccount: { type: 'sepa' }, mask: '2' },
  }),
  company('Delta', { ...card('mastercard'), billBalanceTotal: 0, notes: 'Pays late' }),
  company('Echo', { planPeriod: 'YEAR', planTitle: 'Flex', planDateStart: '2025-01-01', planDateEnd: '2026-06-30' }),
];

test.each([
  ['title', 'Acme Brightside Cargo Delta Echo', 'Echo Delta Cargo Brightside Acme'],
  ['planTitle', 'Cargo Echo Acme Brightside Delta', 'Brightside Delta Acme Cargo Echo'],
  ['planNextIntervalDateStart', 'Cargo Acme Echo Brightside Delta', 'Brightside Delta Echo Acme Cargo'],
  ['planDateEnd', 'Echo Acme Cargo Brightside Delta', 'Brightside Delta Cargo Acme Echo'],
  ['paymentMethod', 'Delta Acme Cargo Brightside Echo', 'Brightside Echo Cargo Acme Delta'],
  ['billBalanceTotal', 'Acme Delta Brightside Cargo Echo', 'Cargo Echo Brightside Delta Acme'],
  ['no column', 'Acme Brightside Cargo Delta Echo', 'Acme Brightside Cargo Delta Echo'],
])(
  'keeps rows with equal values in order by name when sorting by %s, in both directions',
  (column, ascending, descending) => {
    const sort = (order: 1 | -1) =>
      getItemsCompanies({ items: companies, searchValue: ' ', sortBy: { column, order }, now: NOW })
        .map(({ title }) => title)
        .join(' ');
    expect([sort(1), sort(-1)]).toEqual([ascending, descending]);
  },
);

test('keeps the order of companies with the same name when sorting from Z to A', () => {
  const items = [company('acme', { id: 'older' }), company('Acme', { id: 'newer' }), company('Best')];
  const sorted = getItemsCompanies({ items, searchValue: '', sortBy: { column: 'title', order: -1 }, now: NOW });
  expect(sorted.map(({ id }) => id)).toEqual(['Best', 'older', 'newer']);
});

test('finds companies by the notes of administrators', () => {
  const sortBy = { column: 'title', order: 1 } as const;
  expect(getItemsCompanies({ items: companies, searchValue: 'late', sortBy, now: NOW })).toEqual([companies[3]]);
});

test('reverses the order when the current column is tapped, and starts others in ascending order', () => {
  const first = parseSortBy({});
  expect(first).toEqual({ column: 'title', order: 1 });
  const second = getSortByAfterTap(first, 'title');
  expect(second).toEqual({ column: 'title', order: -1 });
  expect(getSortByAfterTap(second, 'title')).toEqual(first);
  expect(getSortByAfterTap(second, 'planTitle')).toEqual({ column: 'planTitle', order: 1 });
  expect([parseSortBy({ order: '-1' }).order, parseSortBy({ order: '-2' }).order]).toEqual([-1, 1]);
});
