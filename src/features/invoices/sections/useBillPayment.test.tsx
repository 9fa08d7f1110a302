import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { storePaymentOutcome } from '@/data/api/paymentOutcomes';
import { setAppStore } from '@/data/api/session';
import type { Bill } from '@/data/records/bill';
import { createStore } from '@/data/store/createStore';
import { announce } from '@/platform/announcements';
import { showAlert } from '@/platform/dialogs';
import { openUntilRedirect } from '@/platform/opener';
import { useBillPayment } from './useBillPayment';

jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));
jest.mock('@/platform/announcements', () => ({ announce: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/opener', () => ({ openUntilRedirect: jest.fn(), appRedirectUrl: 'workspace://' }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

const bill = { id: 'b1' } as Bill;

function renderBillPayment() {
  const store = createStore();
  setAppStore(store);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <IntlProvider locale="en">{children}</IntlProvider>
    </Provider>
  );
  const quote = { reload: jest.fn() } as never;
  return renderHook(() => useBillPayment({ bill, quote }), { wrapper }).result;
}

test.each([
  ['paid', { money: { amount: 9, currencyCode: 'EUR', status: 'APPROVED' } }, 1, 0],
  ['unpaid', undefined, 0, 1],
])(
  'reports an invoice as %s after the response to its payment was lost',
  async (_, transaction, successes, failures) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (__, { method } = {}) => {
      if (method === 'POST') throw new TypeError('Network request failed');
      return new Response(JSON.stringify({ bill: { id: 'b1', transaction }, billItems: [] }));
    });
    const result = renderBillPayment();
    await act(async () => result.current.purchase.pay({ id: 'card-1', type: 'PAYMENT_TYPE_STRIPE_CARD' }));
    expect(announce).toHaveBeenCalledTimes(successes);
    expect(showAlert).toHaveBeenCalledTimes(failures);
  },
);

test.each([
  ['cancels the failed payment', 'r1', 1],
  ['keeps a successful payment that has replaced the failed one', 'r2', 0],
])('%s after the payment page has reported a failure', async (_, latestId, cancellations) => {
  const getBill = (requestId: string) => ({
    ...bill,
    transaction: { money: { amount: 9, currencyCode: 'EUR', status: 'PENDING', payment: { requestId, url: '' } } },
  });
  const request = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (url) =>
      Response.json(
        String(url).endsWith('/pay')
          ? { bill: getBill('r1'), paymentRequest: { id: 'r1' } }
          : { bill: getBill(latestId), billItems: [] },
      ),
    );
  jest.mocked(openUntilRedirect).mockResolvedValue('workspace://?status=failure');
  const result = renderBillPayment();
  storePaymentOutcome({ requestId: 'r2', status: 'PROCESSING' });
  await act(async () => result.current.purchase.pay({ type: 'PAYMENT_TYPE_PAYPAL' }));
  await waitFor(() => expect(result.current.purchase.status).toBe('PAYMENT_STATUS_FAILURE'));
  const paths = request.mock.calls.map(([url]) => String(url));
  expect(paths.filter((path) => path.endsWith('/cancel_payment'))).toHaveLength(cancellations);
});
