import { createIntl } from 'react-intl';
import { getBookingButtonLabel } from './bookingButtonLabel';

const intl = createIntl({ locale: 'en' });

test.each([
  ['FREE', 7.14, 'Book for free'],
  ['CREDITS_PERSONAL', 7.14, 'Book for 2.5 ☆'],
  ['DAY_PASSES_COMPANY', 7.14, 'Book for 1 day pass'],
  ['STRIPE', 7.14, 'Book for €7.14'],
  ['USER_BILL', 0, 'Book for free'],
  ['CREDITS_PERSONAL', 0, 'Book for 2.5 ☆'],
  ['EXTERNAL', undefined, 'Book'],
  [undefined, 7.14, 'Book'],
])('formats the label of the book button for payment type %s and gross price %s', (type, moneyGross, label) => {
  const cost = { credits: 2.5, dayPasses: 1, money: 6, moneyGross };
  const paymentMethod = type ? { type: `PAYMENT_TYPE_${type}` } : undefined;
  expect(getBookingButtonLabel({ cost, currencyCode: 'EUR', intl, paymentMethod })).toBe(label);
});
