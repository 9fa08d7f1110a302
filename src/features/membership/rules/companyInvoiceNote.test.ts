import { createIntl } from 'react-intl';
import type { Company } from '@/data/records/company';
import { getCompanyInvoiceNote } from './companyInvoiceNote';

const intl = createIntl({ locale: 'en' });
const now = Date.parse('2027-05-19T10:00:00Z');
const all = { billRoomBookingEnabled: true, billEventEnabled: true, planDateStart: '2027-05-01T00:00:00Z' };

test.each([
  ['a subscription that allows all', all, /^Company members can pay/],
  ['one that begins later', { ...all, planDateStart: '2027-06-01T00:00:00Z' }, /^Members will be able to pay/],
  ['one that allows some', { ...all, billEventEnabled: false }, /^Members will be able to pay/],
  ['none', {}, /requires a subscription/],
])('what a company may put on its invoice with %s', (_, company, note) =>
  expect(getCompanyInvoiceNote({ intl, company: company as Company, goods: ['RoomBooking', 'Event'], now })).toMatch(
    note,
  ),
);
