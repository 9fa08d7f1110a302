import { getPaymentToSend } from './typedPrices';

const seen = { title: 'Lighthouse' };

test.each([
  ['a saved card is named', 'STRIPE_CARD', { seen, paymentMethodId: 'card-1', priceCredits: 2, priceMoney: 12 }],
  ['a gateway asks for what was quoted', 'STRIPE', { seen, price: { moneyGrossAmount: 11 } }],
])('%s in the request for a booking', (_, type, sent) => {
  const payment = {
    paymentMethodId: 'card-1',
    paymentType: `PAYMENT_TYPE_${type}`,
    price: { moneyGrossAmount: 11 },
    seen,
  };
  expect(getPaymentToSend(payment, { credits: 2, money: 12 })).toEqual(sent);
});
