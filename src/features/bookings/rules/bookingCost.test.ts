import { createBookingPaymentRequest, getGrossBookingPrice } from './bookingCost';

const seen = { title: 'Lighthouse' };
const price = { creditsAmount: 2, moneyGrossAmount: 14.28 };

test.each([
  ['a saved card is named', 'STRIPE_CARD', { seen, price, paymentMethodId: 'card-1', priceCredits: 2, priceMoney: 12 }],
  ['a gateway asks for what was seen', 'STRIPE', { seen, price }],
])('%s in the request for a booking', (_, type, sent) => {
  const payment = { paymentMethodId: 'card-1', paymentType: `PAYMENT_TYPE_${type}`, price: {}, seen };
  expect(createBookingPaymentRequest(payment, { credits: 2, money: 12, moneyGross: 14.28 })).toEqual(sent);
});

const quote = { currencyCode: 'EUR', moneyAmount: 6, taxRate: 19 };

test.each([
  ['as quoted', { ...quote, moneyGrossAmount: 7.15 }, 6, 7.15],
  ['with another price', { ...quote, moneyGrossAmount: 7.15 }, 4.5, 5.36],
  ['with a tax that is included', { ...quote, taxIsInclusive: true }, 6, 6],
  ['where only the tax was quoted', quote, 6, 7.14],
  ['without a price', quote, undefined, undefined],
])('somebody is charged %s', (_, quoted, money, charged) => {
  expect(getGrossBookingPrice(quoted, money)).toBe(charged);
});
