import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { createStore } from '@/data/store/createStore';
import { usePlanPurchase } from './usePlanPurchase';

jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));

test("keeps the other fields of the buyer's profile when the purchase changes their name", async () => {
  const ben = { id: 'ben', name: 'Ben', phoneNumber: '+494055520275' };
  const sent: { path: string; body: Record<string, unknown> }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    if (options?.body) sent.push({ path: String(address), body: JSON.parse(String(options.body)) });
    return new Response(JSON.stringify({ userRef: ben.id, user: ben, subscription: {} }));
  });
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <IntlProvider locale="en">{children}</IntlProvider>
    </Provider>
  );
  const { result } = renderHook(
    () =>
      usePlanPurchase({
        plan: { id: 'flex', organizationRef: 'pier' } as never,
        goods: { seen: {}, check: async () => undefined },
        quote: { reload: jest.fn(), check: async () => undefined } as never,
        planRepeat: true,
        planStartDate: '2027-06-16T10:00:00Z',
        membership: {},
        user: { name: 'Benjamin', surname: '' },
      }),
    { wrapper },
  );
  await act(async () => result.current.pay({ type: 'PAYMENT_TYPE_CHARGE_CARD', label: '' }));
  expect(sent[0]).toMatchObject({ path: expect.stringMatching(/user$/), body: { user: { ...ben, name: 'Benjamin' } } });
});
