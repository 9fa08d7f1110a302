import { createIntl } from 'react-intl';
import { getErrorWithFields } from '@/data/api/apiError';
import { EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { getGrossPrice } from '@/data/money/taxes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { getPriceChangedError } from './paymentDetails';
import { getPaymentMethodDefault } from './paymentMethodDefault';
import { getPaymentUrlByPaymentMethodType, getSetupUrlByPaymentMethodType } from './paymentPages';
import { getQuotedPrice } from './quotedPrice';

const option = (type: string, balance?: number): PaymentMethodOption => ({ type: `PAYMENT_TYPE_${type}`, balance });

test.each([
  ['is not an empty balance if there are others', [option('CREDITS_COMPANY', 0), option('STRIPE')], 1],
  ['is the first one if all balances are empty', [option('CREDITS_PERSONAL', 0), option('DAY_PASSES_COMPANY', 0)], 0],
  ['can be a balance', [option('DAY_PASSES_PERSONAL', 2), option('FREE')], 0],
  ['is undefined if there is none', [], -1],
])('the preselected payment method %s', (_, options, index) => {
  expect(getPaymentMethodDefault(options)).toBe(options[index]);
});

test.each([
  [{ price: 100, taxEnabled: true, taxRate: 20 }, 120],
  [{ price: 100, taxEnabled: true, taxIsInclusive: true, taxRate: 20 }, 100],
  [{ price: 100, taxEnabled: false, taxRate: 20 }, 100],
  [{ price: 10, taxEnabled: true, taxRate: 7.5 }, 10.75],
])('the gross price for %j is %s', (tax, gross) => {
  expect(getGrossPrice(tax)).toBeCloseTo(gross, 10);
});

test('escapes the parameters in the URLs of payment pages', () => {
  const intl = { locale: 'en-GB' };
  expect(getPaymentUrlByPaymentMethodType(intl, 'a&b', 'PAYMENT_TYPE_KAKAOPAY', 'https://pay')).toBe(
    'https://pay/payments/kakaopay?paymentsRequestId=a%26b&locale=en-GB&platform=android',
  );
  expect(getPaymentUrlByPaymentMethodType(intl, 'a', 'PAYMENT_TYPE_FREE', 'https://pay')).toBeUndefined();
  expect(getSetupUrlByPaymentMethodType(intl, 's1', 'wayforpay', 'https://pay')).toBe(
    'https://pay/payments/wayforpay/add?paymentMethodSetupId=s1&locale=en-GB',
  );
});

test.each([
  ['CREDITS_COMPANY', '2.5 ☆'],
  ['USER_BILL', '€12.00'],
  ['STRIPE_CARD', '€12.00'],
  ['FREE', undefined],
])('with the payment type %s, shows the price %s', (type, text) => {
  const quote = {
    paymentMethod: option(type),
    price: { currencyCode: 'EUR', creditsAmount: 2.5, moneyAmount: 10, moneyGrossAmount: 12 },
  };
  expect(getQuotedPrice({ currencyCode: 'EUR', intl: createIntl({ locale: 'en' }), quote })).toBe(text);
});

test.each([
  ['was not loaded yet', undefined],
  ['is still the same', { creditsAmount: 2 }],
])('keeps the error of a rejected purchase when the price %s', async (_, seen) => {
  const error = getErrorWithFields({ type: EXCEPTION_PAYMENT_METHOD_NOT_VALID });
  expect(await getPriceChangedError(error, seen, async () => ({ creditsAmount: 2 }))).toBe(error);
});
