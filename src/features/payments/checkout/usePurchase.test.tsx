import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { getErrorWithFields } from '@/data/api/apiError';
import { SignedOutError, setAppStore } from '@/data/api/session';
import type { Transaction } from '@/data/records/transaction';
import { createStore } from '@/data/store/createStore';
import { showAlert } from '@/platform/dialogs';
import { openUntilRedirect } from '@/platform/opener';
import { showToast } from '@/platform/toast';
import type { PurchaseDefinition } from './purchaseDefinition';
import { useCompletePayment } from './useCompletePayment';
import type { Payable } from './usePayment';
import { usePurchase } from './usePurchase';
import { useQuote } from './useQuote';
import { useUnconfirmedPurchaseAlert } from './useUnconfirmedPurchaseAlert';

jest.mock('@/platform/appState', () => ({ subscribeToAppState: () => () => undefined, getAppState: () => 'active' }));
jest.mock('@/platform/opener', () => ({ openUntilRedirect: jest.fn(), appRedirectUrl: 'workspace://' }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));
jest.mock('@/platform/toast', () => ({ showToast: jest.fn() }));
jest.mock('@/platform/haptics', () => ({ notificationAsyncSuccess: jest.fn() }));
jest.useFakeTimers();

type MoneyStatus = NonNullable<Transaction['money']>['status'];

const getItem = (status: MoneyStatus) => ({
  transaction: { money: { amount: 6, currencyCode: 'EUR', status } },
});
const [gateway, credits] = [{ type: 'PAYMENT_TYPE_STRIPE' }, { type: 'PAYMENT_TYPE_CREDITS_PERSONAL' }];
const gone = getErrorWithFields({ status: 404 });
const offline = new TypeError('Network request failed');

const check = jest.fn();
const create = jest.fn();
const find = jest.fn();
const refetch = jest.fn();
const cancel = jest.fn();
const reload = jest.fn();
let store: ReturnType<typeof createStore>;
beforeEach(() => {
  jest.clearAllTimers();
  jest.resetAllMocks();
  cancel.mockResolvedValue(undefined);
  // Use a new subject, so that unfinished requests of the previous test have no effect.
  definition.subject += '/desk';
  store = createStore();
  setAppStore(store);
});

const price = { currencyCode: 'EUR', creditsAmount: 3, moneyGrossAmount: 6 };
const quote = {
  purchase: {},
  isLoading: false,
  paymentMethods: [],
  price,
  reload,
  check: async () => undefined,
  selectPaymentMethod: jest.fn(),
};
const definition: PurchaseDefinition<Payable, object> = {
  subject: '',
  find: (sent, unconfirmedRequest) => () => find(sent, unconfirmedRequest),
  describe: () => '2 seats',
};

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <IntlProvider locale="en">{children}</IntlProvider>
  </Provider>
);

const open = (initialProps: object = {}) =>
  renderHook(
    (order: object) =>
      usePurchase<Payable, object>({
        ...{ definition, goods: { seen: {}, check }, quote, order },
        ...{ create, refetch, cancel },
      }),
    { initialProps, wrapper },
  );

/** Returns to the page below the dialog. */
const returnToPage = () => renderHook(() => useUnconfirmedPurchaseAlert(definition), { wrapper });

/** Opens the dialog and taps the pay button `taps` times. */
async function pay(paymentMethod: typeof gateway, taps = 1) {
  const { result } = open();
  for (let tap = 0; tap < taps; tap++) await act(async () => void result.current.pay(paymentMethod));
  return result;
}

test.each([
  ['the gateway has rejected the payment', 'status=failure&errorMessage=No', undefined, 'FAILURE'],
  [
    'the gateway reports a failure, but the user has paid in another tab',
    'status=failure&errorMessage=No',
    getItem('APPROVED'),
    'SUCCESS',
  ],
  ['the payment was successful', 'status=success', getItem('APPROVED'), 'SUCCESS'],
  ['the gateway reports a success, but the record a failure', 'status=success', getItem('FAILED'), 'FAILURE'],
  ['another user has cancelled the purchase', 'status=success', getItem('CANCELED'), 'FAILURE'],
  ['the purchase was deleted', 'status=success', gone, 'FAILURE'],
  ['the gateway reports a success, and the server is unreachable', 'status=success', offline, 'SUCCESS'],
  ['the bank is processing the payment', 'status=pending', getItem('PROCESSING'), 'PENDING'],
  ['the user has closed the page after paying', undefined, getItem('APPROVED'), 'SUCCESS'],
])(
  'shows whether the purchase was successful after the payment page has closed: %s',
  async (_, query, record, status) => {
    create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
    refetch.mockImplementation(async () => (record instanceof Error ? Promise.reject(record) : record));
    jest.mocked(openUntilRedirect).mockResolvedValue(query && `workspace://?${query}`);

    const purchase = await pay(gateway);
    expect(purchase.current).toMatchObject({ isProcessing: false, status: `PAYMENT_STATUS_${status}` });
  },
);

test('lets the user reopen a payment page that was closed too early, and polls for the result', async () => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  refetch.mockResolvedValue(getItem('PENDING'));
  const purchase = await pay(gateway);
  expect(purchase.current).toMatchObject({ isProcessing: true });
  await act(async () => void purchase.current.resume?.());
  expect(openUntilRedirect).toHaveBeenCalledTimes(2);

  // The responses take longer than the polling interval.
  refetch.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 7000));
    return getItem('FAILED');
  });
  await act(() => jest.advanceTimersByTimeAsync(12_000));
  expect(purchase.current).toMatchObject({ isProcessing: false, status: 'PAYMENT_STATUS_FAILURE' });
});

test.each([
  ['success', 'APPROVED', 'SUCCESS'],
  ['success', 'FAILED', 'FAILURE'],
  ['failure', 'FAILED', 'FAILURE'],
  ['failure', 'APPROVED', 'SUCCESS'],
] as const)(
  'after the payment page has reported a %s, polls the record until its status is %s',
  async (reported, confirmed, status) => {
    create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
    refetch.mockResolvedValue(getItem('PENDING'));
    jest.mocked(openUntilRedirect).mockResolvedValue(`workspace://?status=${reported}`);
    const purchase = await pay(gateway);
    expect(purchase.current.status).toBe(`PAYMENT_STATUS_${reported.toUpperCase()}`);

    await act(() => jest.advanceTimersByTimeAsync(30_000));
    refetch.mockClear().mockResolvedValue(getItem(confirmed));
    await act(() => jest.advanceTimersByTimeAsync(600_000));
    expect(refetch).toHaveBeenCalledTimes(1);
    expect(purchase.current.status).toBe(`PAYMENT_STATUS_${status}`);
  },
);

test.each([
  ['again if the first request had no response', offline, 2],
  ['only once if the server rejects the request', gone, 1],
])('after a declined payment, cancels the purchase %s', async (_, failure, requests) => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  refetch.mockResolvedValue(getItem('PENDING'));
  cancel.mockRejectedValueOnce(failure);
  jest.mocked(openUntilRedirect).mockResolvedValue('workspace://?status=failure');
  expect((await pay(gateway)).current.status).toBe('PAYMENT_STATUS_FAILURE');
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(cancel).toHaveBeenCalledTimes(requests);
});

test('ignores the final status of a payment after the user has closed its result', async () => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  refetch.mockResolvedValue(getItem('PENDING'));
  const { result } = open();
  for (const status of ['failure', 'success']) {
    jest.mocked(openUntilRedirect).mockResolvedValue(`workspace://?status=${status}`);
    await act(async () => void result.current.pay(gateway));
    expect(result.current.status).toBe(`PAYMENT_STATUS_${status.toUpperCase()}`);
  }
  act(() => result.current.reset());
  refetch.mockResolvedValue(getItem('APPROVED'));
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(result.current.status).toBeUndefined();
});

test.each([
  ['successful', 'success', 'APPROVED', 1, 0],
  ['rejected by the gateway', 'failure', 'PENDING', 0, 1],
  ['reported as successful, but failed', 'success', 'FAILED', 0, 1],
  ['none while the bank is processing it', 'pending', 'PROCESSING', 0, 0],
] as const)(
  'shows the result of a payment that the user completes later: %s',
  async (_, reported, status, toasts, alerts) => {
    const { money } = getItem('PENDING').transaction;
    const transaction = { money: { ...money, payment: { requestId: 'r1', url: 'https://pay.example/r1' } } };
    const item = { paymentType: gateway.type, transaction };
    refetch.mockResolvedValue(getItem(status));
    jest.mocked(openUntilRedirect).mockResolvedValue(`workspace://?status=${reported}`);

    const { result } = renderHook(() => useCompletePayment({ item, refetch, cancel, successText: 'Paid.' }), {
      wrapper,
    });
    await act(async () => void result.current.complete?.());
    expect(cancel).toHaveBeenCalledTimes(status === 'PENDING' ? 1 : 0);
    expect(showToast).toHaveBeenCalledTimes(toasts);
    expect(showAlert).toHaveBeenCalledTimes(alerts);
  },
);

const gatewayTimeout = getErrorWithFields({ status: 504 });

test.each([
  ['finds the successful purchase', offline, [getItem('APPROVED')], 1, 1, 'PAYMENT_STATUS_SUCCESS'],
  [
    'finds the successful purchase with the next tap',
    gatewayTimeout,
    [offline, getItem('APPROVED')],
    2,
    1,
    'PAYMENT_STATUS_SUCCESS',
  ],
  ['shows an error if there is no purchase', offline, [undefined], 1, 1, undefined],
  ['buys with the next tap if there is no purchase', offline, [undefined], 2, 2, 'PAYMENT_STATUS_SUCCESS'],
])('never charges twice: after a lost response, %s', async (_, failure, found, taps, requests, status) => {
  create.mockRejectedValueOnce(failure).mockResolvedValue({ item: {} });
  refetch.mockResolvedValue(undefined);
  for (const item of found)
    find.mockImplementationOnce(async () => (item instanceof Error ? Promise.reject(item) : item));

  const purchase = await pay(credits, taps);
  expect(purchase.current.status).toBe(status);
  expect(create).toHaveBeenCalledTimes(requests);
});

const waiting = { transaction: { money: { ...getItem('PENDING').transaction.money, payment: { requestId: 'r1' } } } };
const paidWithCredits = { paymentType: credits.type, transaction: { credits: { amount: -3 } } };

/** Buys two seats, whose response is lost, and then changes the order and pays. The server returns `found` for the seats. */
async function buyChangedOrder(changed: { seats: number }, paymentMethod: typeof gateway, found: object) {
  create.mockRejectedValueOnce(offline).mockResolvedValue({ item: {} });
  find.mockRejectedValueOnce(offline).mockResolvedValue(found);
  refetch.mockResolvedValue(undefined);
  const { result, rerender } = open({ seats: 2 });
  await act(async () => void result.current.pay(credits));
  jest.mocked(showAlert).mockClear();

  rerender(changed);
  await act(async () => void result.current.pay(paymentMethod));
  expect(find).toHaveBeenLastCalledWith({ seats: 2 }, expect.anything());
  return result;
}

test.each([
  ['the number of seats', { seats: 3 }, credits],
  ['only the payment method', { seats: 2 }, gateway],
])(
  'shows the first purchase instead of buying again if the buyer changes %s after a lost response',
  async (_, changed, changedMethod) => {
    const result = await buyChangedOrder(changed, changedMethod, paidWithCredits);
    expect(create).toHaveBeenCalledTimes(1);
    expect(cancel).not.toHaveBeenCalled();
    expect(result.current.status).toBeUndefined();
    expect(showAlert).toHaveBeenCalledWith({
      text: expect.stringContaining('This already went through: 2 seats, 3 ☆.'),
    });

    // The user decides whether to buy the changed order, too.
    create.mockResolvedValue({ item: paidWithCredits });
    await act(async () => void result.current.pay(credits));
    expect(create).toHaveBeenLastCalledWith(changed, expect.anything(), expect.anything());
    expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
  },
);

test.each([
  ['is unpaid', 1, { paymentType: gateway.type }],
  ['has a pending payment', 1, waiting],
  ['has a failed payment', 0, getItem('FAILED')],
])(
  'buys a changed order after a lost response if the first purchase %s, and sends %i cancellations',
  async (_, cancellations, found) => {
    const result = await buyChangedOrder({ seats: 3 }, credits, found);
    expect(create).toHaveBeenCalledTimes(2);
    expect(cancel).toHaveBeenCalledTimes(cancellations);
    expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
    expect(showAlert).not.toHaveBeenCalled();
  },
);

test('reuses the idempotency key of an unconfirmed purchase until the server has returned the purchase', async () => {
  create.mockRejectedValue(offline);
  const first = open({ seats: 2 });
  await act(async () => void first.result.current.pay(credits));
  first.unmount();

  const second = open({ seats: 2 });
  await act(async () => void second.result.current.pay(credits));
  const [sent, sentAgain] = create.mock.calls.map(([, , unconfirmedRequest]) => unconfirmedRequest);
  expect(sentAgain).toEqual(sent);
  second.unmount();
  jest.mocked(showAlert).mockClear();

  find.mockResolvedValue(paidWithCredits);
  refetch.mockResolvedValue(undefined);
  returnToPage();
  await act(async () => {});
  expect(showAlert).toHaveBeenCalledWith({ text: 'This already went through: 2 seats, 3 ☆.' });
  expect(create).toHaveBeenCalledTimes(2);

  // Buying the same again is a new purchase.
  const third = open({ seats: 2 });
  await act(async () => void third.result.current.pay(credits));
  expect(create.mock.lastCall?.[2].key).not.toBe(sent.key);
});

test('does not open the payment page if an unconfirmed purchase is already paid', async () => {
  create.mockRejectedValue(offline);
  find.mockResolvedValue({ ...getItem('APPROVED'), paymentType: gateway.type });
  refetch.mockResolvedValue(undefined);
  const result = await pay(gateway);
  expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
  expect(openUntilRedirect).not.toHaveBeenCalled();
});

test('shows a single alert for an earlier purchase when two searches find it at the same time', async () => {
  create.mockRejectedValue(offline);
  refetch.mockResolvedValue(undefined);
  let finishSearch = (_found: Payable) => {};
  find.mockRejectedValueOnce(offline).mockReturnValueOnce(new Promise((resolve) => (finishSearch = resolve)));
  const first = open();
  await act(async () => void first.result.current.pay(credits));
  first.unmount();
  jest.mocked(showAlert).mockClear();

  returnToPage();
  await act(async () => {});
  find.mockResolvedValue(paidWithCredits);
  const { result } = open();
  await act(async () => void result.current.pay(credits));
  await act(async () => finishSearch(paidWithCredits));
  expect(jest.mocked(showAlert).mock.calls).toEqual([[{ text: 'This already went through: 2 seats, 3 ☆.' }]]);
  expect(result.current.status).toBeUndefined();
  create.mockResolvedValue({ item: paidWithCredits });
  await act(async () => void result.current.pay(credits));
  expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
  expect(create).toHaveBeenCalledTimes(2);
});

test('keeps an unconfirmed purchase if the session ends during the next attempt', async () => {
  create.mockRejectedValueOnce(offline).mockRejectedValue(new SignedOutError());
  find.mockRejectedValueOnce(offline);
  await pay(credits, 3);
  const [sent, , sentLast] = create.mock.calls.map(([, , unconfirmedRequest]) => unconfirmedRequest.key);
  expect(sentLast).toBe(sent);
});

test('does not mistake a later purchase for an earlier one whose request was lost', async () => {
  refetch.mockResolvedValue(undefined);
  create.mockRejectedValueOnce(offline).mockResolvedValue({ item: paidWithCredits });
  const { result, rerender } = open({ seats: 2 });
  await act(async () => void result.current.pay(credits));
  rerender({ seats: 3 });
  await act(async () => void result.current.pay(credits));
  find.mockResolvedValue(paidWithCredits);
  rerender({ seats: 2 });
  await act(async () => void result.current.pay(credits));
  expect(create).toHaveBeenCalledTimes(3);
});

test.each([
  ['shows the success in an alert', paidWithCredits, 1, 0],
  ['cancels an unpaid purchase instead of opening the payment page', waiting, 0, 1],
])('%s if the user closes the dialog during a purchase', async (_, item, alerts, cancels) => {
  let answer = (_purchase: object) => {};
  create.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  refetch.mockResolvedValue(undefined);
  const { result, unmount } = open();
  await act(async () => void result.current.pay(gateway));
  unmount();
  await act(async () => answer({ item, paymentRequest: { id: 'r1' } }));
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  expect(cancel).toHaveBeenCalledTimes(cancels);
  expect(openUntilRedirect).not.toHaveBeenCalled();
});

test.each([
  ['shows the success only in the new dialog', { item: paidWithCredits }, 1, 1],
  ['opens the payment page from the new dialog', { item: waiting, paymentRequest: { id: 'r1' } }, 1, 1],
  ['shows a rejection only once', getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }), 2, 0],
])('%s if the user reopens the dialog and taps again during a purchase', async (_, purchased, requests, successes) => {
  let end = () => {};
  create.mockReturnValue(
    new Promise((resolve, reject) => {
      end = () => (purchased instanceof Error ? reject(purchased) : resolve(purchased));
    }),
  );
  refetch.mockResolvedValue(getItem('APPROVED'));
  jest.mocked(openUntilRedirect).mockResolvedValue('workspace://?status=success');
  const first = open();
  await act(async () => void first.result.current.pay(gateway));
  first.unmount();
  const { result } = open();
  await act(async () => void result.current.pay(gateway));
  await act(async () => end());
  expect(create).toHaveBeenCalledTimes(requests);
  expect(cancel).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledTimes(1 - successes);
  expect(result.current.status).toBe(successes ? 'PAYMENT_STATUS_SUCCESS' : undefined);
});

test.each([
  ['was successful', { item: paidWithCredits }, undefined, 1, undefined],
  ['was successful, but its response was lost', offline, paidWithCredits, 1, undefined],
  ['was rejected', getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }), undefined, 2, 'SUCCESS'],
  ['never reached the server', offline, undefined, 2, 'SUCCESS'],
])(
  'waits for the outcome of a purchase in flight before paying with another method when the first one %s',
  async (_, first, found, requests, status) => {
    let end = () => {};
    create.mockImplementationOnce(
      () => new Promise((resolve, reject) => (end = () => (first instanceof Error ? reject(first) : resolve(first)))),
    );
    create.mockResolvedValue({ item: paidWithCredits });
    refetch.mockResolvedValue(undefined);
    // The search for the purchase fails, too.
    find.mockRejectedValueOnce(offline).mockResolvedValue(found);
    const left = open();
    await act(async () => void left.result.current.pay(gateway));
    left.unmount();
    const { result } = open();
    await act(async () => void result.current.pay(credits));
    expect(create).toHaveBeenCalledTimes(1);
    await act(async () => end());
    expect(create).toHaveBeenCalledTimes(requests);
    expect(result.current.status).toBe(status && `PAYMENT_STATUS_${status}`);
    const alert = { text: expect.stringMatching(/^This already went through: .* were not sent\.$/) };
    expect(jest.mocked(showAlert).mock.calls).toEqual(status ? [] : [[alert]]);
  },
);

test('does not pay with another method while the first purchase is being retried', async () => {
  const searches: (() => void)[] = [];
  create.mockRejectedValueOnce(offline).mockImplementationOnce(() => new Promise(() => {}));
  find.mockRejectedValueOnce(offline).mockImplementation(() => new Promise<void>((end) => searches.push(end)));
  const left = open();
  await act(async () => void left.result.current.pay(credits));
  await act(async () => void left.result.current.pay(credits));
  left.unmount();
  const { result } = open();
  await act(async () => void result.current.pay(gateway));
  for (const end of searches) await act(async () => end());
  expect(create).toHaveBeenCalledTimes(2);
});

test('does not repeat a purchase in flight when the user reopens the dialog, even after an earlier attempt was rejected', async () => {
  const rejection = getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 });
  const answers: ((purchased: Promise<object>) => void)[] = [];
  create.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const buy = async () => {
    const dialog = open();
    await act(async () => void dialog.result.current.pay(credits));
    return dialog;
  };
  for (const _ of ['first', 'second']) (await buy()).unmount();
  await act(async () => answers[0]?.(Promise.reject(rejection)));
  const { result } = await buy();
  await act(async () => answers[1]?.(Promise.resolve({ item: paidWithCredits })));
  expect(create).toHaveBeenCalledTimes(2);
  expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
});

test('cancels an unpaid purchase from another tab when the user pays with another method', async () => {
  create.mockResolvedValueOnce({ item: { ...waiting, paymentType: gateway.type }, paymentRequest: { id: 'r1' } });
  create.mockResolvedValue({ item: paidWithCredits });
  refetch.mockResolvedValue(undefined);
  expect((await pay(credits)).current.status).toBe('PAYMENT_STATUS_SUCCESS');
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(openUntilRedirect).not.toHaveBeenCalled();
});

test('does not offer unknown payment methods, or treat them as paid', async () => {
  const unknown = [{ type: 'PAYMENT_TYPE_FLOW' }, { type: 'PAYMENT_TYPE_CARD' }, { type: 'PAYMENT_TYPE_SHELLS' }];
  const answer = { price, paymentMethods: [...unknown, gateway] };
  const { result } = renderHook(() => useQuote(async () => answer, 'a desk'), { wrapper });
  await act(async () => {});
  expect(result.current).toMatchObject({ paymentMethods: [gateway], paymentMethod: gateway });

  create.mockResolvedValue({ item: {} });
  expect((await pay(unknown[2]!)).current.status).toBeUndefined();
});

test('rejects a purchase and shows the new price if the price has changed since it was shown', async () => {
  let moneyGrossAmount = 6;
  const ask = async () => ({ price: { ...price, moneyGrossAmount }, paymentMethods: [] });
  const { result } = renderHook(() => useQuote(ask, 'a desk'), { wrapper });
  await act(async () => {});
  await result.current.check();
  moneyGrossAmount = 7;
  await act(() => expect(result.current.check()).rejects.toMatchObject({ type: 'EXCEPTION_PRICE_CHANGED' }));
  expect(result.current.price).toMatchObject({ moneyGrossAmount: 7 });
});

const freeOfCharge = { type: 'PAYMENT_TYPE_FREE', isAdminBadge: true };
const ofCompany = { type: 'PAYMENT_TYPE_CREDITS_COMPANY', companyRef: 'oak' };
const getMethods = (membershipRefOwner: number | string) => [
  { ...credits, membershipRefOwner, balance: 9 },
  { ...ofCompany, membershipRefOwner, balance: 9 },
  freeOfCharge,
];
/** Payment methods by purchase. */
const offers = {
  'an hour for Ben': getMethods(1),
  'two hours for Ben': getMethods('1'),
  'an hour for his colleague': getMethods(2),
  'an hour for a freelancer': [{ ...credits, membershipRefOwner: 3, balance: 1 }, freeOfCharge],
  'a free hour for Ben': [freeOfCharge],
};
type Offered = keyof typeof offers;

test.each<[string, Offered, string, unknown]>([
  [credits.type, 'two hours for Ben', credits.type, '1'],
  [ofCompany.type, 'two hours for Ben', ofCompany.type, '1'],
  [ofCompany.type, 'an hour for his colleague', ofCompany.type, 2],
  [ofCompany.type, 'an hour for a freelancer', credits.type, 3],
  [ofCompany.type, 'a free hour for Ben', freeOfCharge.type, undefined],
  [freeOfCharge.type, 'two hours for Ben', freeOfCharge.type, undefined],
  [freeOfCharge.type, 'an hour for a freelancer', freeOfCharge.type, undefined],
])('after selecting %s and changing the purchase to "%s", preselects %s', async (chosen, next, type, payer) => {
  const ask = jest.fn(async (offered: Offered) => ({ price, paymentMethods: offers[offered] }));
  const { result, rerender } = renderHook((offered: Offered) => useQuote(ask, offered), {
    initialProps: 'an hour for Ben',
    wrapper,
  });
  await act(async () => {});
  const method = result.current.paymentMethods.find((each) => each.type === chosen)!;
  act(() => result.current.selectPaymentMethod(method));
  await act(async () => rerender(next));
  expect(result.current.paymentMethod).toMatchObject({ type });
  expect(result.current.paymentMethod?.membershipRefOwner).toBe(payer);

  // The next request for the price fails.
  ask.mockRejectedValueOnce(offline);
  await act(async () => rerender('an hour for Ben'));
  expect(result.current.paymentMethod).toBeUndefined();
  await act(async () => void (await result.current.reload()));
  expect(result.current.paymentMethod).toBe(method);
});

test('keeps the selected balance or card when the purchase changes', async () => {
  const methods = [1, 2].flatMap((number) => [
    { ...credits, membershipRefOwner: number },
    { type: 'PAYMENT_TYPE_STRIPE_CARD', id: `card-${number}` },
  ]);
  const ask = async (_: string) => ({ price, paymentMethods: structuredClone(methods) });
  const { result, rerender } = renderHook((order: string) => useQuote(ask, order), { initialProps: 'one', wrapper });
  await act(async () => {});
  for (const [index, method] of methods.entries()) {
    act(() => result.current.selectPaymentMethod(result.current.paymentMethods[index]!));
    await act(async () => rerender(`one and ${index} more`));
    expect(result.current.paymentMethod).toEqual(method);
  }
});

test('lets users buy even if they have no permission to search for earlier purchases', async () => {
  create.mockRejectedValueOnce(offline).mockResolvedValue({ item: {} });
  find.mockRejectedValue(getErrorWithFields({ status: 403 }));
  refetch.mockResolvedValue(undefined);
  expect((await pay(credits, 2)).current.status).toBe('PAYMENT_STATUS_SUCCESS');
});

test.each([
  ['has changed', 'EXCEPTION_BOOKING_PRICE_IS_NOT_VALID', 11, 'The price has changed. Check it and try again.'],
  ['is the same', 'EXCEPTION_PAYMENT_METHOD_NOT_VALID', 3, 'Payment method is not valid.'],
])(
  'refetches a price that the server has rejected, and explains the error if the price %s',
  async (_, type, creditsAmount, text) => {
    create.mockRejectedValue(getErrorWithFields({ type, status: 400 }));
    reload.mockResolvedValue({ ...price, creditsAmount });
    await pay(credits);
    expect(create).toHaveBeenCalledWith(
      {},
      expect.objectContaining({ price: { creditsAmount: 3, moneyGrossAmount: 6 } }),
      expect.anything(),
    );
    expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text }));
  },
);

test.each([
  ['item', { check }],
  ['price', quote],
])('neither sends a purchase nor searches for it if the %s check fails', async (_, checked) => {
  jest.spyOn(checked, 'check').mockRejectedValue(offline);
  await pay(credits);
  expect([create, find].map(({ mock }) => mock.calls)).toEqual([[], []]);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('does not buy an item that has changed since it was shown', async () => {
  check.mockRejectedValue(getErrorWithFields({ type: 'EXCEPTION_CHANGED_MEANWHILE', status: 409 }));
  await pay(credits);
  expect(create).not.toHaveBeenCalled();
  expect(reload).toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'This was changed in the meantime. Check the latest version and try again.' }),
  );
});

test('shows why a purchase was rejected, without searching for it', async () => {
  create.mockRejectedValue(getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }));
  await pay(credits);
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'Another booking already exists at the same time.' }),
  );
  expect(find).not.toHaveBeenCalled();
});
