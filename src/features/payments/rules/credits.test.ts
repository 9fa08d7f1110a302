import { createIntl } from 'react-intl';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { getCreditsError, isPriceCovered } from './credits';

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
  [option('STRIPE', { balance: undefined }), { credits: 90 }],
  [option('CREDITS_PERSONAL'), { credits: 5 }],
  [option('CREDITS_COMPANY', { ...foreign, quotePercent: 50, balanceInBranch: 2.5 }), { credits: 2.5 }],
  [option('CREDITS_COMPANY', foreign), { credits: 0 }],
  [option('DAY_PASSES_PERSONAL'), { dayPasses: 5 }],
])('the payment method %j covers the price %j', (paymentMethod, price) => {
  expect(isPriceCovered(paymentMethod, price, organizationId)).toBe(true);
});

test.each([
  [option('CREDITS_PERSONAL'), { credits: 5.001 }],
  [option('CREDITS_PERSONAL'), { credits: undefined }],
  [option('CREDITS_COMPANY', foreign), { credits: 5 }],
  [option('CREDITS_COMPANY', { ...foreign, quotePercent: 50, balanceInBranch: 2.5 }), { credits: 3 }],
  [option('DAY_PASSES_PERSONAL'), { dayPasses: 6 }],
])('the payment method %j does not cover the price %j', (paymentMethod, price) => {
  expect(isPriceCovered(paymentMethod, price, organizationId)).toBe(false);
});

test.each([
  ['booking', false, 'Not enough credits to make this booking. Try a different payment method.'],
  ['product', true, undefined],
  ['event', true, undefined],
] as const)('checks whether credits of another location can pay for a %s: %s', (purpose, isCovered, text) => {
  const bookedAt = purpose === 'booking' ? organizationId : undefined;
  const paymentMethod = option('CREDITS_PERSONAL', { ...foreign, isCreditsPurchaseAvailable: true });
  expect(isPriceCovered(paymentMethod, { credits: 5 }, bookedAt)).toBe(isCovered);
  expect(getCreditsError({ bookedAt, credits: 5, intl, isPurchaseOpen: true, paymentMethod, purpose })).toBe(text);
});

test.each([
  [option('CREDITS_PERSONAL', { isCreditsPurchaseAvailable: true }), 'can', 'Purchase credits on Membership > Credits'],
  [
    option('CREDITS_COMPANY', { isCreditsPurchaseAvailable: true, companyTitle: 'Acme' }),
    'can',
    'Purchase credits on Membership > Acme > Credits',
  ],
  [option('CREDITS_COMPANY', { isCreditsPurchaseAvailableByCompanyManager: true }), 'can', 'Ask your company manager'],
  [
    option('CREDITS_PERSONAL', { isCreditsPurchaseAvailable: true }),
    'cannot',
    'booking. Try a different payment method.',
  ],
])('suggests what to do if %j does not cover the price and users %s buy credits', (paymentMethod, ability, text) => {
  const options = { intl, isPurchaseOpen: ability === 'can', paymentMethod, purpose: 'booking' } as const;
  expect(getCreditsError({ ...options, credits: 6 })).toContain(text);
  expect(getCreditsError({ ...options, credits: 5 })).toBeUndefined();
  expect(getCreditsError({ ...options, credits: undefined })).toBe('Type a valid amount of credits.');
});
