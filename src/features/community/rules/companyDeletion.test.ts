import { createIntl } from 'react-intl';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getDeletionText } from './companyDeletion';

const intl = createIntl({ locale: 'en' });
const organization = { chargeCardEnabled: true, currencyCode: 'EUR' } as Organization;
const member = {} as Membership;
const rooms = [{ id: 'room', title: 'Chart Room' }];

const bookings = 'Members who leave the company may lose their upcoming bookings of rooms and desks assigned to it.';
const payment = "Make sure the company's final invoices are paid first.";

test.each<[string, Partial<Company>, Membership[], string]>([
  ['nothing', {}, [member], ''],
  ['a last invoice', { planPeriod: 'MONTH' }, [], payment],
  ['its debts', { billBalanceTotal: -580 }, [], `The company's open invoices total €580.00. ${payment}`],
  [
    'paid invoices in a former currency',
    { billBalancesFormer: { USD: { billBalanceToPay: 0, billBalanceTotal: 0 } } },
    [],
    '',
  ],
  ['what it is owed', { billBalanceTotal: 24 }, [], "The company's open invoices total -€24.00."],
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
