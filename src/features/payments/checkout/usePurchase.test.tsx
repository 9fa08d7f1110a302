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

jest.mock('@/platform/appState', () => ({ subscribeAppState: () => () => undefined, getAppState: () => 'active' }));
jest.mock('@/platform/opener', () => ({ openUntilRedirect: jest.fn(), appRedirectUrl: 'workspace://' }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));
jest.mock('@/platform/toast', () => ({ showToast: jest.fn() }));
jest.mock('@/ui/device/haptics', () => ({ notificationAsyncSuccess: jest.fn() }));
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
  // What the last test has left unanswered concerns nobody.
  orders.subject += '/desk';
  store = createStore();
  setAppStore(store);
});

const price = { currencyCode: 'EUR', creditsAmount: 3, moneyGrossAmount: 6 };
const quote = {
  isLoading: false,
  paymentMethods: [],
  price,
  reload,
  check: async () => undefined,
  selectPaymentMethod: jest.fn(),
};
const orders: PurchaseDefinition<Payable, object> = {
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
        ...{ orders, goods: { seen: {}, check }, quote, order },
        ...{ create, refetch, cancel },
      }),
    { initialProps, wrapper },
  );

/** Comes back to the page below. */
const comeBack = () => renderHook(() => useUnconfirmedPurchaseAlert(orders), { wrapper });

/** Taps the pay button as often as told. */
async function pay(paymentMethod: typeof gateway, taps = 1) {
  const { result } = open();
  for (let tap = 0; tap < taps; tap++) await act(async () => void result.current.pay(paymentMethod));
  return result;
}

test.each([
  ['the gateway refuses', 'status=failure&errorMessage=No', undefined, 'FAILURE'],
  ['somebody has paid in another tab', 'status=failure&errorMessage=No', getItem('APPROVED'), 'SUCCESS'],
  ['all went well', 'status=success', getItem('APPROVED'), 'SUCCESS'],
  ['the record knows of a failure', 'status=success', getItem('FAILED'), 'FAILURE'],
  ['somebody else has cancelled the purchase', 'status=success', getItem('CANCELED'), 'FAILURE'],
  ['the purchase is gone by now', 'status=success', gone, 'FAILURE'],
  ['nobody but the gateway can be asked', 'status=success', offline, 'SUCCESS'],
  ['the bank takes its time', 'status=pending', getItem('PROCESSING'), 'PENDING'],
  ['the page was closed after the payment', undefined, getItem('APPROVED'), 'SUCCESS'],
])('a payment page closes, and %s', async (_, query, record, status) => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  refetch.mockImplementation(async () => (record instanceof Error ? Promise.reject(record) : record));
  jest.mocked(openUntilRedirect).mockResolvedValue(query && `workspace://?${query}`);

  const purchase = await pay(gateway);
  expect(purchase.current).toMatchObject({ isProcessing: false, status: `PAYMENT_STATUS_${status}` });
});

test('a payment page that was closed too early opens again, and what becomes of the payment is heard of', async () => {
  create.mockResolvedValue({ item: getItem('PENDING'), paymentRequest: { id: 'r1' } });
  refetch.mockResolvedValue(getItem('PENDING'));
  const purchase = await pay(gateway);
  expect(purchase.current).toMatchObject({ isProcessing: true });
  await act(async () => void purchase.current.resume?.());
  expect(openUntilRedirect).toHaveBeenCalledTimes(2);

  // The answers take longer than the pause between the questions.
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
  'polls the record until it has a final status: %s reported, %s confirmed',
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

test('a confirmation changes nothing once the screen was reset', async () => {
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
  ['paid', 'success', 'APPROVED', 1, 0],
  ['refused', 'failure', 'PENDING', 0, 1],
  ['refused after all', 'success', 'FAILED', 0, 1],
  ['on its way', 'pending', 'PROCESSING', 0, 0],
] as const)('a payment that is completed later is told as what it is: %s', async (_, told, status, toasts, alerts) => {
  const { money } = getItem('PENDING').transaction;
  const transaction = { money: { ...money, payment: { requestId: 'r1', url: 'https://pay.example/r1' } } };
  const item = { paymentType: gateway.type, transaction };
  refetch.mockResolvedValue(getItem(status));
  jest.mocked(openUntilRedirect).mockResolvedValue(`workspace://?status=${told}`);

  const { result } = renderHook(() => useCompletePayment({ item, refetch, cancel, successText: 'Paid.' }), { wrapper });
  await act(async () => void result.current.complete?.());
  expect(cancel).toHaveBeenCalledTimes(status === 'PENDING' ? 1 : 0);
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
  refetch.mockResolvedValue(undefined);
  for (const item of found)
    find.mockImplementationOnce(async () => (item instanceof Error ? Promise.reject(item) : item));

  const purchase = await pay(credits, taps);
  expect(purchase.current.status).toBe(status);
  expect(create).toHaveBeenCalledTimes(requests);
});

const waiting = { transaction: { money: { ...getItem('PENDING').transaction.money, payment: { requestId: 'r1' } } } };
const paidWithCredits = { paymentType: credits.type, transaction: { credits: { amount: -3 } } };

test.each([
  ['is told, and nothing else is bought', { seats: 3 }, credits, paidWithCredits, '2 seats, 3 ☆', 1, 0],
  ['is told, too, when only the way to pay has changed', { seats: 2 }, gateway, paidWithCredits, '2 seats, 3 ☆', 1, 0],
  ['is given up while it waits for its payment', { seats: 3 }, credits, { paymentType: gateway.type }, undefined, 2, 1],
  ['is given up, too, where only the payment tells of it', { seats: 3 }, credits, waiting, undefined, 2, 1],
  ['is forgotten when its payment has failed', { seats: 3 }, credits, getItem('FAILED'), undefined, 2, 0],
])(
  'what was bought before its buyer changed something %s',
  async (_, changed, changedMethod, found, told, requests, cancels) => {
    create.mockRejectedValueOnce(offline).mockResolvedValue({ item: {} });
    find.mockRejectedValueOnce(offline).mockResolvedValue(found);
    refetch.mockResolvedValue(undefined);
    const { result, rerender } = open({ seats: 2 });
    await act(async () => void result.current.pay(credits));
    jest.mocked(showAlert).mockClear();

    rerender(changed);
    await act(async () => void result.current.pay(changedMethod));
    expect(find).toHaveBeenLastCalledWith({ seats: 2 }, expect.anything());
    expect(create).toHaveBeenCalledTimes(requests);
    expect(cancel).toHaveBeenCalledTimes(cancels);
    expect(result.current.status).toBe(told ? undefined : 'PAYMENT_STATUS_SUCCESS');
    if (!told) return expect(showAlert).not.toHaveBeenCalled();
    expect(showAlert).toHaveBeenCalledWith({ text: expect.stringContaining(`This already went through: ${told}.`) });

    // The buyer decides about the rest.
    create.mockResolvedValue({ item: paidWithCredits });
    await act(async () => void result.current.pay(credits));
    expect(create).toHaveBeenLastCalledWith(changed, expect.anything(), expect.anything());
    expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
  },
);

test('whoever comes back goes on with the same purchase, or hears that it went through', async () => {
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
  comeBack();
  await act(async () => {});
  expect(showAlert).toHaveBeenCalledWith({ text: 'This already went through: 2 seats, 3 ☆.' });
  expect(create).toHaveBeenCalledTimes(2);

  // To want the same again is something new.
  const third = open({ seats: 2 });
  await act(async () => void third.result.current.pay(credits));
  expect(create.mock.lastCall?.[2].key).not.toBe(sent.key);
});

test('whoever comes back for the same again, and is faster than the look-up, is not told the old purchase as theirs', async () => {
  create.mockRejectedValue(offline);
  refetch.mockResolvedValue(undefined);
  let endLook = (_found: Payable) => {};
  find.mockRejectedValueOnce(offline).mockReturnValueOnce(new Promise((resolve) => (endLook = resolve)));
  const first = open();
  await act(async () => void first.result.current.pay(credits));
  first.unmount();
  jest.mocked(showAlert).mockClear();

  comeBack();
  await act(async () => {});
  find.mockResolvedValue(paidWithCredits);
  const { result } = open();
  await act(async () => void result.current.pay(credits));
  await act(async () => endLook(paidWithCredits));
  expect(jest.mocked(showAlert).mock.calls).toEqual([[{ text: 'This already went through: 2 seats, 3 ☆.' }]]);
  expect(result.current.status).toBeUndefined();
  create.mockResolvedValue({ item: paidWithCredits });
  await act(async () => void result.current.pay(credits));
  expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
  expect(create).toHaveBeenCalledTimes(2);
});

test('what may have arrived is not forgotten where the session has ended meanwhile', async () => {
  create.mockRejectedValueOnce(offline).mockRejectedValue(new SignedOutError());
  find.mockRejectedValueOnce(offline);
  await pay(credits, 3);
  const [sent, , sentLast] = create.mock.calls.map(([, , unconfirmedRequest]) => unconfirmedRequest.key);
  expect(sentLast).toBe(sent);
});

test('what never arrived is not found in what was bought since', async () => {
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
  ['is told of it once it is made', paidWithCredits, 1, 0],
  ['sees no payment page open later, and has given it up', waiting, 0, 1],
])('whoever leaves while a purchase is on its way %s', async (_, item, alerts, cancels) => {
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
  ['hears how it ends, alone', { item: paidWithCredits }, 1, 1],
  ['pays for it', { item: waiting, paymentRequest: { id: 'r1' } }, 1, 1],
  ['hears once that it failed', getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }), 2, 0],
])('whoever comes back and taps again while a purchase is on its way %s', async (_, purchased, requests, successes) => {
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
  ['was made', { item: paidWithCredits }, undefined, 1, undefined],
  ['was made unheard', offline, paidWithCredits, 1, undefined],
  ['was refused', getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }), undefined, 2, 'SUCCESS'],
  ['never arrived', offline, undefined, 2, 'SUCCESS'],
])('nobody pays in another way before it is known that the first %s', async (_, first, found, requests, status) => {
  let end = () => {};
  create.mockImplementationOnce(
    () => new Promise((resolve, reject) => (end = () => (first instanceof Error ? reject(first) : resolve(first)))),
  );
  create.mockResolvedValue({ item: paidWithCredits });
  refetch.mockResolvedValue(undefined);
  // The look-up gets lost as well.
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
  expect(showAlert).toHaveBeenCalledTimes(status ? 0 : 1);
});

test('nobody pays in another way either while the first is sent again from the dialog that they have left', async () => {
  const looks: (() => void)[] = [];
  create.mockRejectedValueOnce(offline).mockImplementationOnce(() => new Promise(() => {}));
  find.mockRejectedValueOnce(offline).mockImplementation(() => new Promise<void>((end) => looks.push(end)));
  const left = open();
  await act(async () => void left.result.current.pay(credits));
  await act(async () => void left.result.current.pay(credits));
  left.unmount();
  const { result } = open();
  await act(async () => void result.current.pay(gateway));
  for (const end of looks) await act(async () => end());
  expect(create).toHaveBeenCalledTimes(2);
});

test('whoever comes back twice buys once, also where the first attempt has ended meanwhile', async () => {
  const refusal = getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 });
  const answers: ((purchased: Promise<object>) => void)[] = [];
  create.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const buy = async () => {
    const dialog = open();
    await act(async () => void dialog.result.current.pay(credits));
    return dialog;
  };
  for (const _ of ['first', 'second']) (await buy()).unmount();
  await act(async () => answers[0]?.(Promise.reject(refusal)));
  const { result } = await buy();
  await act(async () => answers[1]?.(Promise.resolve({ item: paidWithCredits })));
  expect(create).toHaveBeenCalledTimes(2);
  expect(result.current.status).toBe('PAYMENT_STATUS_SUCCESS');
});

test('what waits in another tab to be paid in another way is given up, not paid', async () => {
  create.mockResolvedValueOnce({ item: { ...waiting, paymentType: gateway.type }, paymentRequest: { id: 'r1' } });
  create.mockResolvedValue({ item: paidWithCredits });
  refetch.mockResolvedValue(undefined);
  expect((await pay(credits)).current.status).toBe('PAYMENT_STATUS_SUCCESS');
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(openUntilRedirect).not.toHaveBeenCalled();
});

test('ways to pay that the app does not know are neither offered nor taken for paid', async () => {
  const unknown = [{ type: 'PAYMENT_TYPE_FLOW' }, { type: 'PAYMENT_TYPE_CARD' }, { type: 'PAYMENT_TYPE_SHELLS' }];
  const answer = { price, paymentMethods: [...unknown, gateway] };
  const { result } = renderHook(() => useQuote(async () => answer, 'a desk'), { wrapper });
  await act(async () => {});
  expect(result.current).toMatchObject({ paymentMethods: [gateway], paymentMethod: gateway });

  create.mockResolvedValue({ item: {} });
  expect((await pay(unknown[2]!)).current.status).toBeUndefined();
});

test('a price that has changed since its buyer saw it is shown, and not charged', async () => {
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
/** What is bought, for whom, and how that can be paid. */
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
])('%s was chosen for an hour, and %s is paid with %s', async (chosen, next, type, payer) => {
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

  // Then the price can't be asked for a while.
  ask.mockRejectedValueOnce(offline);
  await act(async () => rerender('an hour for Ben'));
  expect(result.current.paymentMethod).toBeUndefined();
  await act(async () => void (await result.current.reload()));
  expect(result.current.paymentMethod).toBe(method);
});

test('of several balances and cards the chosen one pays, also once the order has changed', async () => {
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

test('who may not look for a purchase can still buy', async () => {
  create.mockRejectedValueOnce(offline).mockResolvedValue({ item: {} });
  find.mockRejectedValue(getErrorWithFields({ status: 403 }));
  refetch.mockResolvedValue(undefined);
  expect((await pay(credits, 2)).current.status).toBe('PAYMENT_STATUS_SUCCESS');
});

test.each([
  ['changed', 'EXCEPTION_BOOKING_PRICE_IS_NOT_VALID', 11, 'The price has changed. Check it and try again.'],
  ['the same', 'EXCEPTION_PAYMENT_METHOD_NOT_VALID', 3, 'Payment method is not valid.'],
])('a refused price is asked for again: it is %s', async (_, type, creditsAmount, text) => {
  create.mockRejectedValue(getErrorWithFields({ type, status: 400 }));
  reload.mockResolvedValue({ ...price, creditsAmount });
  await pay(credits);
  expect(create).toHaveBeenCalledWith(
    {},
    expect.objectContaining({ price: { creditsAmount: 3, moneyGrossAmount: 6 } }),
    expect.anything(),
  );
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text }));
});

test('what could not be checked was not sent, and needs no looking for', async () => {
  check.mockRejectedValue(offline);
  await pay(credits);
  expect([create, find].map(({ mock }) => mock.calls)).toEqual([[], []]);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('what has changed since its buyer saw it is not bought', async () => {
  check.mockRejectedValue(getErrorWithFields({ type: 'EXCEPTION_CHANGED_MEANWHILE', status: 409 }));
  await pay(credits);
  expect(create).not.toHaveBeenCalled();
  expect(reload).toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'This was changed in the meantime. Check the latest version and try again.' }),
  );
});

test('a refusal is told, and nothing is looked for', async () => {
  create.mockRejectedValue(getErrorWithFields({ type: 'EXCEPTION_BOOKING_CONFLICT', status: 400 }));
  await pay(credits);
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'Another booking already exists at the same time.' }),
  );
  expect(find).not.toHaveBeenCalled();
});
