import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import { getRoomBookingCreateButtonLabel } from './bookingPayment';

const intl = createIntl({ locale: 'en' });

test.each([
  ['FREE', '6', 'Book for free'],
  ['CREDITS_PERSONAL', '6', 'Book for 2.5 ☆'],
  ['STRIPE', '6', 'Book for €7.20'],
  ['USER_BILL', '0', 'Book for free'],
  ['EXTERNAL', 'a lot', 'Book'],
  [undefined, '6', 'Book'],
])('the button for %s at %s', (type, priceMoney, label) => {
  const organization = { currencyCode: 'EUR', taxEnabled: true, taxRate: 20 } as Organization;
  const prices = { priceCredits: '2.5', priceMoney };
  const paymentMethod = type ? { type: `PAYMENT_TYPE_${type}` } : undefined;
  expect(getRoomBookingCreateButtonLabel({ intl, organization, paymentMethod, ...prices })).toBe(label);
});
