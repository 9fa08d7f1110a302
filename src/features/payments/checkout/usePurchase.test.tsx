import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { getErrorWithFields } from '@/data/api/apiError';
import type { Transaction } from '@/data/records/transaction';
import { showAlert } from '@/platform/dialogs';
import { openUntilReturn } from '@/platform/opener';
import { showToast } from '@/platform/toast';
import { usePaymentCompletion } from './usePaymentCompletion';
import { usePurchase } from './usePurchase';

jest.mock('@/platform/opener', () => ({ openUntilReturn: jest.fn(), returnLink: 'workspace://' }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));
jest.mock('@/platform/toast', () => ({ showToast: jest.fn() }));
jest.mock('@/ui/device/haptics', () => ({ notificationAsyncSuccess: jest.fn() }));
jest.useFakeTimers();

type MoneyStatus = NonNullable<Transaction['money']>['status'];

const getItem = (status: MoneyStatus) => ({ transaction: { money: { amount: 6, currencyCode: 'EUR', status } } });
const [gateway, credits] = [{ type: 'PAYMENT_TYPE_STRIPE' }, { type: 'PAYMENT_TYPE_CREDITS_PERSONAL' }];
const gone = getErrorWithFields({ status: 404 });
const offline = new TypeError('Network request failed');

const create = jest.fn();
const find = jest.fn();
const read = jest.fn();
const drop = jest.fn();
beforeEach(() => jest.resetAllMocks());

const wrapper = ({ children }: { children: ReactNode }) => <IntlProvider locale="en">{children}</IntlProvider>;

/** Taps the pay button as often as told. */
async function pay(paymentMethod: typeof gateway, taps = 1) {
  const { result } = renderHook(() => usePurchase({ create, find, read, drop }), { wrapper });
  for (let tap = 0; tap < taps; tap++) await act(async () => result.current.pay(paymentMethod));
  return result;
}

test.each([
  ['the gateway refuses', 'status=failure&errorMessage=No', undefined, 'FAILURE'],
  ['all went well', 'status=success', getItem('APPROVED'), 'SUCCESS'],
  ['the record knows of a failure', 'status=success', getItem('FAILED'), 'FAILURE'],
  ['the purchase is gone by now', 'status=success', gone, 'FAILURE'],
  ['nobody but the gateway can be asked', 'status=success', offline, 'SUCCESS'],
  ['the bank takes its time', 'status=pending', getItem('PROCESSING'), 'PENDING'],
  ['the page was closed after the payment', undefined, getItem('APPROVED'), 'SUCCESS'],
])('a payment page closes, and %s', async (_, query, record, status) => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  read.mockImplementation(async () => (record instanceof Error ? Promise.reject(record) : record));
  jest.mocked(openUntilReturn).mockResolvedValue(query && `workspace://?${query}`);

  const purchase = await pay(gateway);
  expect(purchase.current).toMatchObject({ isProcessing: false, status: `PAYMENT_STATUS_${status}` });
  expect(drop).toHaveBeenCalledTimes(status === 'FAILURE' ? 1 : 0);
});

test('a payment page that was closed too early opens again, and what becomes of the payment is heard of', async () => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  read.mockResolvedValue(getItem('PENDING'));
  const purchase = await pay(gateway);
  expect(purchase.current).toMatchObject({ isProcessing: true });
  await act(async () => purchase.current.resume?.());
  expect(openUntilReturn).toHaveBeenCalledTimes(2);

  read.mockResolvedValue(getItem('FAILED'));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(purchase.current).toMatchObject({ isProcessing: false, status: 'PAYMENT_STATUS_FAILURE' });
});

test.each([
  ['paid', 'success', 'APPROVED', 1, 0],
  ['refused', 'failure', 'PENDING', 0, 1],
  ['refused after all', 'success', 'FAILED', 0, 1],
  ['on its way', 'pending', 'PROCESSING', 0, 0],
] as const)('a payment that is completed later is told as what it is: %s', async (_, told, status, toasts, alerts) => {
  const { money } = getItem('PENDING').transaction;
  const transaction = { money: { ...money, payment: { requestId: 'r1', url: 'https://pay.example/r1' } } };
  const item = { paymentType: gateway.type, transaction };
  read.mockResolvedValue(getItem(status));
  jest.mocked(openUntilReturn).mockResolvedValue(`workspace://?status=${told}`);

  const { result } = renderHook(() => usePaymentCompletion({ item, read, successText: 'Paid.' }), { wrapper });
  await act(async () => result.current.complete?.());
  expect(showToast).toHaveBeenCalledTimes(toasts);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

const gaveUp = getErrorWithFields({ status: 504 });

test.each([
  ['that was made after all', offline, [getItem('APPROVED')], 1, 1, 'PAYMENT_STATUS_SUCCESS'],
  ['that is found with the next tap', gaveUp, [offline, getItem('APPROVED')], 2, 1, 'PAYMENT_STATUS_SUCCESS'],
  ['that was never made', offline, [undefined], 1, 1, undefined],
  ['that is made with the next tap', offline, [undefined], 2, 2, 'PAYMENT_STATUS_SUCCESS'],
])('nobody pays twice for a purchase without an answer %s', async (_, failure, found, taps, requests, status) => {
  create.mockRejectedValueOnce(failure).mockResolvedValue({ item: {} });
  read.mockResolvedValue(undefined);
  for (const item of found)
    find.mockImplementationOnce(async () => (item instanceof Error ? Promise.reject(item) : item));

  const purchase = await pay(credits, taps);
  expect(purchase.current.status).toBe(status);
  expect(create).toHaveBeenCalledTimes(requests);
});

test('a refusal is told, and nothing is looked for', async () => {
  create.mockRejectedValue(getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }));
  await pay(credits);
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'Another booking already exists at the same time.' }),
  );
  expect(find).not.toHaveBeenCalled();
});
