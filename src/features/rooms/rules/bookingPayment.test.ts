import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import {
  getBookingRefundNotice,
  getRoomBookingCreateButtonLabel,
  getSectionPaymentMethodTextError,
  isBookingCovered,
} from './bookingPayment';

const intl = createIntl({ locale: 'en' });
const organizationId = 'pier';

const option = (type: string, fields: Partial<PaymentMethodOption> = {}): PaymentMethodOption => ({
  type: `PAYMENT_TYPE_${type}`,
  balance: 5,
  organizationRef: organizationId,
  ...fields,
});
const foreign = { organizationRef: 'studios', quotePercent: 0 };

test.each([
  [option('FREE'), '6', 'Book for free'],
  [option('CREDITS_PERSONAL'), '6', 'Book for 2.5 ☆'],
  [option('STRIPE'), '6', 'Book for €7.20'],
  [option('USER_BILL'), '0', 'Book for free'],
  [option('EXTERNAL'), 'a lot', 'Book'],
  [undefined, '6', 'Book'],
])('the button for %j at %s', (paymentMethod, priceMoney, label) => {
  const organization = { currencyCode: 'EUR', taxEnabled: true, taxRate: 20 } as Organization;
  const prices = { priceCredits: '2.5', priceMoney };
  expect(getRoomBookingCreateButtonLabel({ intl, organization, paymentMethod, ...prices })).toBe(label);
});

test.each([
  [option('STRIPE', { balance: undefined }), '90', 1, true],
  [option('CREDITS_PERSONAL'), '5', 1, true],
  [option('CREDITS_PERSONAL'), '5.001', 1, false],
  [option('CREDITS_COMPANY', foreign), '5', 1, false],
  [option('CREDITS_COMPANY', { ...foreign, quotePercent: 50 }), '5', 1, true],
  [option('CREDITS_COMPANY', foreign), '5', 0, true],
])('%j covers %s in a room for %s: %s', (paymentMethod, priceCredits, roomPrice, isCovered) => {
  expect(isBookingCovered({ organizationId, paymentMethod, priceCredits, room: { priceCredits: roomPrice } })).toBe(
    isCovered,
  );
});

test.each([
  ['CREDITS_PERSONAL', 'twoHours', 3, 'you cancel this booking 2 hours before a starting time, 100% of credits will'],
  ['CREDITS_PERSONAL', 'twoHours', 1, 'no credits will be refunded'],
  ['USER_BILL', 'zeroMinutes', 1, 'anytime before a starting time, 100% of payment'],
  ['STRIPE_CARD', 'twoHours', 3, '2 hours before a starting time, you may be eligible'],
  ['STRIPE', 'noRefund', 99, 'the payment will not be refunded'],
  ['EXTERNAL', 'twoHours', 3, undefined],
])('%s with the threshold %s, %s hours ahead', (type, refundThreshold, hours, text) => {
  const startDate = Date.now() + hours * 3_600_000;
  const options = { intl, organizationId, paymentMethod: option(type), refundThreshold, startDate };
  const notice = getBookingRefundNotice(options);
  if (text) expect(notice).toContain(text);
  else expect(notice).toBeUndefined();
});

test.each([
  [option('CREDITS_PERSONAL', { isCreditsPurchaseAvailable: true }), true, 'Purchase credits on Membership > Credits'],
  [
    option('CREDITS_COMPANY', { isCreditsPurchaseAvailable: true, companyTitle: 'Acme' }),
    true,
    'Purchase credits on Membership > Acme > Credits',
  ],
  [option('CREDITS_COMPANY', { isCreditsPurchaseAvailableByCompanyManager: true }), true, 'Ask your company manager'],
  [option('CREDITS_PERSONAL', { isCreditsPurchaseAvailable: true }), false, 'booking. Try a different payment method.'],
])('credits that fall short: %j, for oneself: %s', (paymentMethod, isBookerViewer, text) => {
  const options = { intl, isBookerViewer, isPriceValid: true, paymentMethod };
  expect(getSectionPaymentMethodTextError({ ...options, priceCredits: '6' })).toContain(text);
  expect(getSectionPaymentMethodTextError({ ...options, priceCredits: '5' })).toBeUndefined();
});
