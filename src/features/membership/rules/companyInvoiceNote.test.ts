import { createIntl } from 'react-intl';
import type { Company } from '@/data/records/company';
import { getCompanyInvoiceNote } from './companyInvoiceNote';

const intl = createIntl({ locale: 'en' });
const now = Date.parse('2027-05-19T10:00:00Z');
const all = { billRoomBookingEnabled: true, billEventEnabled: true, planDateStart: '2027-05-01T00:00:00Z' };

test.each([
  ['a subscription that allows it for everything', all, /^Company members can pay/],
  [
    'a subscription that has not started yet',
    { ...all, planDateStart: '2027-06-01T00:00:00Z' },
    /^Members will be able to pay/,
  ],
  [
    'a subscription that allows it for some purchases',
    { ...all, billEventEnabled: false },
    /^Members will be able to pay/,
  ],
  ['a company without a subscription', {}, /requires a subscription/],
])('explains who can pay by company invoice with %s', (_, company, note) =>
  expect(getCompanyInvoiceNote({ intl, company: company as Company, goods: ['RoomBooking', 'Event'], now })).toMatch(
    note,
  ),
);
