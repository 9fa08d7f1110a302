import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import { getBookingButtonLabel } from './bookingButtonLabel';

const intl = createIntl({ locale: 'en' });

test.each([
  ['FREE', 6, 'Book for free'],
  ['CREDITS_PERSONAL', 6, 'Book for 2.5 ☆'],
  ['DAY_PASSES_COMPANY', 6, 'Book for 1 day pass'],
  ['STRIPE', 6, 'Book for €7.14'],
  ['STRIPE', 4.5, 'Book for €5.36'],
  ['USER_BILL', 0, 'Book for free'],
  ['EXTERNAL', undefined, 'Book'],
  [undefined, 6, 'Book'],
])('the button for %s at %s', (type, money, label) => {
  const organization = { currencyCode: 'EUR', taxEnabled: true, taxRate: 19 } as Organization;
  const cost = { credits: 2.5, dayPasses: 1, money };
  const paymentMethod = type ? { type: `PAYMENT_TYPE_${type}` } : undefined;
  expect(getBookingButtonLabel({ cost, intl, organization, paymentMethod })).toBe(label);
});
