import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import type { Bill } from '@/data/records/bill';
import { createStore } from '@/data/store/createStore';
import { announce } from '@/platform/announcements';
import { showAlert } from '@/platform/dialogs';
import { useBillPayment } from './useBillPayment';

jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));
jest.mock('@/platform/announcements', () => ({ announce: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

test.each([
  ['paid', { money: { amount: 9, currencyCode: 'EUR', status: 'APPROVED' } }, 1, 0],
  ['unpaid', undefined, 0, 1],
])(
  'reports an invoice as %s after the response to its payment was lost',
  async (_, transaction, successes, failures) => {
    jest.clearAllMocks();
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (__, { method } = {}) => {
      if (method === 'POST') throw new TypeError('Network request failed');
      return new Response(JSON.stringify({ bill: { id: 'b1', transaction }, billItems: [] }));
    });
    const store = createStore();
    const wrapper = ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <IntlProvider locale="en">{children}</IntlProvider>
      </Provider>
    );
    const bill = { id: 'b1' } as Bill;
    const quote = { reload: jest.fn() } as never;
    const { result } = renderHook(() => useBillPayment({ bill, quote }), { wrapper });
    await act(async () => result.current.purchase.pay({ id: 'card-1', type: 'PAYMENT_TYPE_STRIPE_CARD' }));
    expect(announce).toHaveBeenCalledTimes(successes);
    expect(showAlert).toHaveBeenCalledTimes(failures);
  },
);
