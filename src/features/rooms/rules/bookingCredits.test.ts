import { createIntl } from 'react-intl';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { getSectionPaymentMethodTextError, isBookingCovered } from './bookingCredits';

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
  [option('STRIPE', { balance: undefined }), '90', 1, true],
  [option('CREDITS_PERSONAL'), '5', 1, true],
  [option('CREDITS_PERSONAL'), '5,001', 1, false],
  [option('CREDITS_PERSONAL'), 'five', 1, false],
  [option('CREDITS_COMPANY', foreign), '5', 1, false],
  [option('CREDITS_COMPANY', { ...foreign, quotePercent: 50 }), '5', 1, true],
  [option('CREDITS_COMPANY', foreign), '5', 0, true],
])('%j covers %s in a room for %s: %s', (paymentMethod, priceCredits, roomPrice, isCovered) => {
  expect(isBookingCovered({ organizationId, paymentMethod, priceCredits, room: { priceCredits: roomPrice } })).toBe(
    isCovered,
  );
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
