import { createBookingPaymentRequest, getGrossBookingPrice } from './bookingCost';

const seen = { title: 'Lighthouse' };
const price = { creditsAmount: 2, moneyGrossAmount: 14.28 };

test.each([
  ['a saved card', 'STRIPE_CARD', { seen, price, paymentMethodId: 'card-1', priceCredits: 2, priceMoney: 12 }],
  ['a payment gateway', 'STRIPE', { seen, price }],
])('sends the price and payment method of a booking that is paid with %s', (_, type, sent) => {
  const payment = { paymentMethodId: 'card-1', paymentType: `PAYMENT_TYPE_${type}`, price: {}, seen };
  expect(createBookingPaymentRequest(payment, { credits: 2, money: 12, moneyGross: 14.28 })).toEqual(sent);
});

const quote = { currencyCode: 'EUR', moneyAmount: 6, taxRate: 19 };

test.each([
  ['with the quoted price', { ...quote, moneyGrossAmount: 7.15 }, 6, 7.15],
  ['with a price entered by an admin', { ...quote, moneyGrossAmount: 7.15 }, 4.5, 5.36],
  ['with a tax that is included', { ...quote, taxIsInclusive: true }, 6, 6],
  ['with a quote that has no gross price', quote, 6, 7.14],
  ['without a price', quote, undefined, undefined],
])('calculates the gross price of a booking %s', (_, quoted, money, charged) => {
  expect(getGrossBookingPrice(quoted, money)).toBe(charged);
});
