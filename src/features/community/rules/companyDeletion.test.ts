import { createIntl } from 'react-intl';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getCompanyDeletionText } from './companyDeletion';

const intl = createIntl({ locale: 'en' });
const organization = { chargeCardEnabled: true, currencyCode: 'EUR' } as Organization;
const member = {} as Membership;
const rooms = [{ id: 'room', title: 'Chart Room' }];

const bookings = 'Members who leave the company may lose their upcoming bookings of rooms and desks assigned to it.';
const payment = "Make sure the company's final invoices are paid first.";

function getNotes(open: Partial<Company>, members: Membership[]) {
  const company = { id: 'acme', organizationRef: 'pier', title: 'Acme', ...open };
  const [notes, ...others] = [true, false].map((deleteMemberships) =>
    getCompanyDeletionText({ intl, company, deleteMemberships, members, organization }).replace(
      /^.* (nonmembers|remain)\. ?/,
      '',
    ),
  );
  expect(others).toEqual([notes]);
  return notes;
}

test.each<[string, Partial<Company>, Membership[], string]>([
  ['a subscription', { planPeriod: 'MONTH' }, [], payment],
  ['debts', { billBalanceTotal: -580 }, [], `The company's open invoices total €580.00. ${payment}`],
  ['a credit balance', { billBalanceTotal: 24 }, [], "The company's open invoices total -€24.00."],
  ['rooms of its own', { rooms }, [member], bookings],
  ['desks of its own', { desks: [{ id: 'desk', title: 'Window Row' }] }, [member], bookings],
])('explains the consequences of deleting a company with %s', (_, open, members, notes) => {
  expect(getNotes(open, members)).toBe(notes);
});

test.each<[string, Partial<Company>, Membership[]]>([
  ['members only', {}, [member]],
  [
    'paid invoices in a former currency',
    { billBalancesFormer: { USD: { billBalanceToPay: 0, billBalanceTotal: 0 } } },
    [],
  ],
  ['rooms of its own, but no members', { rooms }, []],
])('adds no notes to the confirmation text when deleting a company with %s', (_, open, members) => {
  expect(getNotes(open, members)).toBe('');
});
