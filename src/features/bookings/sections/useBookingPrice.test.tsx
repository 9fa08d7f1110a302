import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import { createStore } from '@/data/store/createStore';
import { useQuote } from '@/features/payments/checkout/useQuote';
import { useBookingPrice } from './useBookingPrice';

interface Booking {
  booker: string;
  hours: number;
}

/** Each user has their own credits, and an hour costs 10. */
const fetchQuote = jest.fn(async ({ booker, hours }: Booking) => ({
  paymentMethods: ['PAYMENT_TYPE_EXTERNAL', 'PAYMENT_TYPE_CREDITS_PERSONAL'].map((type) => ({ type, userRef: booker })),
  price: { currencyCode: 'EUR', creditsAmount: hours, moneyAmount: 10 * hours },
}));

const store = createStore();
const organization = { id: 'pier', currencyCode: 'EUR', timezoneId: 'UTC' };
const place = { organization, isAdmin: true } as OrganizationContextValue;

async function openCheckout() {
  const { result, rerender } = renderHook(
    (booking: Booking) => {
      const quote = useQuote(fetchQuote, booking);
      return { quote, price: useBookingPrice(quote) };
    },
    {
      initialProps: { booker: 'ben', hours: 1 },
      wrapper: ({ children }) => (
        <Provider store={store}>
          <OrganizationContext value={{ ...place }}>{children}</OrganizationContext>
        </Provider>
      ),
    },
  );
  const change = (booking: Booking) => act(async () => rerender(booking));
  await act(async () => undefined);
  return { result, change };
}

test('keeps the price entered by an admin until the booking changes', async () => {
  const { result, change } = await openCheckout();
  act(() => result.current.quote.selectPaymentMethod(result.current.quote.paymentMethods[0]!));
  act(() => result.current.price.field.onChange('7'));
  await act(async () => result.current.quote.reload());
  expect(result.current.price.cost.money).toBe(7);
  fetchQuote.mockRejectedValueOnce(new Error('Network request failed'));
  await act(async () => result.current.quote.reload());
  expect(result.current.quote.paymentMethods).toHaveLength(2);
  expect(result.current.price.cost.money).toBe(7);
  await change({ booker: 'ben', hours: 2 });
  expect(result.current.price.cost.money).toBe(20);

  act(() => result.current.quote.selectPaymentMethod(result.current.quote.paymentMethods[1]!));
  await act(async () => result.current.quote.reload());
  expect(result.current.quote.paymentMethod?.type).toBe('PAYMENT_TYPE_CREDITS_PERSONAL');
  await change({ booker: 'mei', hours: 2 });
  expect(result.current.quote.paymentMethod).toMatchObject({ userRef: 'mei' });
});

test('uses a changed quote if an admin has only focused the price, or is no longer an admin', async () => {
  const { result, change } = await openCheckout();
  act(() => result.current.price.field.onBlur());
  fetchQuote.mockResolvedValueOnce({
    paymentMethods: [{ type: 'PAYMENT_TYPE_EXTERNAL', userRef: 'ben' }],
    price: { currencyCode: 'EUR', creditsAmount: 1, moneyAmount: 30 },
  });
  await act(async () => result.current.quote.reload());
  expect(result.current.price.cost.money).toBe(30);

  act(() => result.current.price.field.onChange('7'));
  expect(result.current.price.cost.money).toBe(7);
  place.isAdmin = false;
  await change({ booker: 'ben', hours: 1 });
  expect(result.current.price.cost.money).toBe(30);
});
