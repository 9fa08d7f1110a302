import { createIntl } from 'react-intl';
import { getRefundNotice } from './refundNotice';

const intl = createIntl({ locale: 'en' });

test.each([
  ['booking', 'CREDITS_PERSONAL', 'twoHours', false, '2 hours before a starting time, 100% of credits will'],
  ['booking', 'CREDITS_PERSONAL', 'twoHours', true, 'no credits will be refunded'],
  ['booking', 'DAY_PASSES_COMPANY', 'zeroMinutes', false, '100% of day passes'],
  ['booking', 'DAY_PASSES_COMPANY', 'zeroMinutes', true, 'no day passes will be refunded'],
  ['booking', 'USER_BILL', 'zeroMinutes', false, 'anytime before a starting time, 100% of payment'],
  ['booking', 'STRIPE_CARD', 'twoHours', false, '2 hours before a starting time, you may be eligible'],
  ['booking', 'STRIPE', 'noRefund', true, 'the payment will not be refunded'],
  ['booking', 'EXTERNAL', 'twoHours', false, undefined],
  ['ticket', 'CHARGE_CARD', 'oneDay', false, 'this ticket 1 day before an event starting time, 100% of payment'],
  ['ticket', 'DAY_PASSES_COMPANY', 'oneDay', false, undefined],
] as const)(
  'explains the refund of a %s with payment type %s, refund threshold %s and isTooLate = %s',
  (kind, type, refundThreshold, isTooLate, text) => {
    const paymentMethod = { type: `PAYMENT_TYPE_${type}`, balance: 5, organizationRef: 'pier' };
    const notice = getRefundNotice({ intl, isTooLate, kind, organizationId: 'pier', paymentMethod, refundThreshold });
    if (text) expect(notice).toContain(text);
    else expect(notice).toBeUndefined();
  },
);

test('shows no refund notice if the credit balance is empty or not accepted at the location', () => {
  const credits = { type: 'PAYMENT_TYPE_CREDITS_PERSONAL', balance: 5, organizationRef: 'studios' };
  const getNotice = (paymentMethod: typeof credits, organizationId?: string) =>
    getRefundNotice({
      intl,
      isTooLate: true,
      kind: 'ticket',
      organizationId,
      paymentMethod,
      refundThreshold: undefined,
    });
  expect(getNotice(credits)).toBeDefined();
  expect(getNotice(credits, 'pier')).toBeUndefined();
  expect(getNotice({ ...credits, balance: 0 })).toBeUndefined();
});
