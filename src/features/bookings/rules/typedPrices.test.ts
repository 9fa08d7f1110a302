import { getPaymentToSend } from './typedPrices';

test.each([
  ['a saved card is named', 'STRIPE_CARD', { paymentMethodId: 'card-1', priceCredits: 2, priceMoney: 12 }],
  ['a gateway asks for what was quoted', 'STRIPE', {}],
])('%s in the request for a booking', (_, type, sent) => {
  const paymentMethod = { id: 'card-1', type: `PAYMENT_TYPE_${type}` };
  expect(getPaymentToSend(paymentMethod, { credits: 2, money: 12 })).toEqual(sent);
});
