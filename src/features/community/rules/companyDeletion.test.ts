import { createIntl } from 'react-intl';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getDeletionText } from './companyDeletion';

const intl = createIntl({ locale: 'en' });
const organization = { chargeCardEnabled: true, currencyCode: 'EUR' } as Organization;
const member = {} as Membership;
const rooms = [{ id: 'room', title: 'Chart Room' }];

const bookings = 'Whoever leaves the company may lose their upcoming bookings of its own rooms and desks.';
const payment = 'To be sure of its payments, have its last invoices paid first.';

test.each<[string, Partial<Company>, Membership[], string]>([
  ['nothing', {}, [member], ''],
  ['a last invoice', { planPeriod: 'MONTH' }, [], payment],
  ['its debts', { billBalanceTotal: -580 }, [], `Its open invoices come to €580.00. ${payment}`],
  [
    'paid invoices in a former currency',
    { billBalancesFormer: { USD: { billBalanceToPay: 0, billBalanceTotal: 0 } } },
    [],
    '',
  ],
  ['what it is owed', { billBalanceTotal: 24 }, [], 'Its open invoices come to -€24.00.'],
  ['rooms of its own', { rooms }, [member], bookings],
  ['desks of its own', { desks: [{ id: 'desk', title: 'Window Row' }] }, [member], bookings],
  ['rooms of its own, and nobody who leaves them', { rooms }, [], ''],
])('who deletes a company reads that it leaves %s', (_, open, members, notes) => {
  const company = { id: 'acme', organizationRef: 'pier', title: 'Acme', ...open };
  for (const deleteMemberships of [true, false]) {
    const text = getDeletionText({ intl, company, deleteMemberships, members, organization });
    expect(text.replace(/^.* (nonmembers|remain)\. ?/, '')).toBe(notes);
  }
});
