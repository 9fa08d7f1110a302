import { createIntl } from 'react-intl';
import { getPaymentMethod } from './getPaymentMethod';

const organization = { title: 'Harbour' };
const company = { title: 'Acme', organization };
const money = { amount: 5, currencyCode: 'EUR', status: 'APPROVED', paymentMethodLabel: 'Visa 4242' } as const;

test.each([
  ['PAYMENT_TYPE_FREE', {}, 'Free'],
  ['PAYMENT_TYPE_CHARGE_CARD', {}, 'Company Invoice'],
  ['PAYMENT_TYPE_CHARGE_CARD', { billItem: { company, currencyCode: 'EUR', grossAmount: 5 } }, 'Acme Invoice'],
  ['PAYMENT_TYPE_CREDITS_COMPANY', {}, 'Company Credits'],
  ['PAYMENT_TYPE_CREDITS_COMPANY', { transaction: { credits: { amount: -2, company } } }, 'Acme Credits • Harbour'],
  [
    'PAYMENT_TYPE_CREDITS_PERSONAL',
    { transaction: { credits: { amount: -2, company: { title: 'Acme' }, membership: { organization } } } },
    'Personal Credits • Harbour',
  ],
  ['PAYMENT_TYPE_DAY_PASSES_COMPANY', { transaction: { dayPasses: { amount: -1, company } } }, 'Acme Day Passes'],
  ['PAYMENT_TYPE_STRIPE', { transaction: { money } }, 'Visa 4242'],
  ['PAYMENT_TYPE_STRIPE', {}, 'Payment Gateway'],
  ['PAYMENT_TYPE_STRIPE_CARD', {}, 'Type of payment not supported'],
  ['PAYMENT_TYPE_OF_TOMORROW', {}, 'Type of payment not supported'],
])('labels the payment method %s with %j as "%s"', (paymentType, payment, label) => {
  expect(getPaymentMethod({ ...payment, intl: createIntl({ locale: 'en' }), paymentType })).toBe(label);
});
