import { NavigationContainerRefContext, NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { getErrorWithFields } from '@/data/api/apiError';
import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { MINUTE } from '@/data/dates/durations';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { showAlert, showConfirmation } from '@/platform/dialogs';
import { useClearBadges } from './useClearBadges';
import { useConfirmedSubmitWithRefetch } from './useConfirmedSubmitWithRefetch';
import { useLatestResponse } from './useLatestResponse';
import type { LoadState } from './useLoad';
import { useOnReconnect } from './useOnReconnect';
import { usePageResponse } from './usePageResponse';
import { usePaginatedList } from './usePaginatedList';
import { usePolling } from './usePolling';
import { useSubmit } from './useSubmit';

jest.mock('@/platform/dialogs', () => ({ showConfirmation: jest.fn(), showAlert: jest.fn() }));

/** Creates a mock request, whose calls the test resolves or rejects. */
function createRequests<Answer>() {
  const open: {
    args: unknown[];
    answer: (answer: Answer) => Promise<void>;
    fail: (error: unknown) => Promise<void>;
  }[] = [];
  const request = (...args: unknown[]) =>
    new Promise<Answer>((resolve, reject) => {
      open.push({
        args,
        answer: (answer) => act(async () => resolve(answer)),
        fail: (error) => act(async () => reject(error)),
      });
    });
  return { open, request };
}

/** Creates the navigation of a page that another page can cover. */
function createPage() {
  const listeners: Record<string, () => void> = {};
  let isCovered = false;
  return {
    navigation: {
      isFocused: () => !isCovered,
      addListener: (event: string, listener: () => void) => {
        listeners[event] = listener;
        return () => undefined;
      },
    } as never,
    cover: (isNowCovered: boolean) => {
      isCovered = isNowCovered;
      listeners[isNowCovered ? 'blur' : 'focus']?.();
    },
  };
}

const wrapper = ({ children }: { children: ReactNode }) => <IntlProvider locale="en">{children}</IntlProvider>;

test('the latest request wins, even if its response arrives first', async () => {
  const { open, request } = createRequests<string>();
  const { result, rerender } = renderHook(
    ({ question }: { question: string | undefined }) => useLatestResponse(request, question),
    {
      initialProps: { question: 'one' as string | undefined },
    },
  );
  await open[0]?.answer('first');
  expect(result.current).toMatchObject({ response: 'first', isLoading: false });

  rerender({ question: 'two' });
  rerender({ question: 'three' });
  expect(result.current.isLoading).toBe(true);
  await open[2]?.answer('third');
  await open[1]?.answer('second');
  expect(result.current).toMatchObject({ response: 'third', isLoading: false });

  rerender({ question: undefined });
  expect(result.current).toMatchObject({ response: undefined, isLoading: false });
  expect(open).toHaveLength(3);
});

test('keeps the response if a refetch fails, but not if the server rejects it', async () => {
  const { open, request } = createRequests<string>();
  const { result } = renderHook(() => useLatestResponse(request, 'ticket'));
  await open[0]?.answer('Ticket');
  act(() => void result.current.reload());
  await open[1]?.fail({ status: 500 });
  expect(result.current.response).toBe('Ticket');
  act(() => void result.current.reload());
  await open[2]?.fail({ status: 403 });
  act(() => void result.current.reload());
  expect(result.current).toMatchObject({ response: undefined, isLoading: true });
});

test('loads a list page by page, and starts over when the filters change', async () => {
  const { open, request } = createRequests<{
    items: { id: number; title?: string }[];
    searchQueryNext?: string | null;
  }>();
  const { result, rerender } = renderHook(
    ({ filters }: { filters: { userRef: string } }) => usePaginatedList(request, filters),
    {
      initialProps: { filters: { userRef: 'u1' } },
    },
  );
  await open[0]?.answer({ items: [{ id: 1 }, { id: 2 }], searchQueryNext: 'offset=2' });
  act(() => {
    result.current.loadNext?.();
    result.current.loadNext?.();
  });
  expect(open.map(({ args }) => args[1])).toEqual([undefined, 'offset=2']);
  await open[1]?.fail({ type: 'EXCEPTION_INTERNAL_ERROR' });
  expect(result.current).toMatchObject({ items: [{ id: 1 }, { id: 2 }], error: { type: 'EXCEPTION_INTERNAL_ERROR' } });

  act(() => result.current.loadNext?.());
  await open[2]?.answer({ items: [{ id: 2 }, { id: 3 }], searchQueryNext: '' });
  expect(result.current).toMatchObject({ items: [{ id: 1 }, { id: 2 }, { id: 3 }], error: undefined });
  act(() => result.current.loadNext?.());
  expect(open).toHaveLength(3);

  // Refetches only the page with the changed record, if that page still has the same records.
  act(() => result.current.update([3]));
  expect(open[3]?.args[1]).toBe('offset=2');
  await open[3]?.answer({ items: [{ id: 3, title: 'Moved' }] });
  expect(result.current).toMatchObject({ items: [{ id: 1 }, { id: 2 }, { id: 3, title: 'Moved' }], isLoading: false });

  act(() => result.current.update([1, 2]));
  await open[4]?.answer({ items: [{ id: 2 }, { id: 4 }], searchQueryNext: 'offset=2' });
  expect(result.current.items).toHaveLength(3);
  await open[5]?.answer({ items: [{ id: 2 }, { id: 4 }], searchQueryNext: 'offset=2' });
  expect(result.current).toMatchObject({ items: [{ id: 2 }, { id: 4 }], hasNextPage: true });

  // Keeps the user's scroll position, although a record was added above.
  act(() => result.current.loadNext?.());
  await open[6]?.answer({ items: [{ id: 5 }] });
  act(() => result.current.update([5]));
  await open[7]?.answer({ items: [{ id: 4 }, { id: 5 }] });
  await open[8]?.answer({ items: [{ id: 6 }, { id: 2 }], searchQueryNext: 'offset=2' });
  await open[9]?.answer({ items: [{ id: 4 }, { id: 5 }] });
  expect(result.current.items.map(({ id }) => id)).toEqual([6, 2, 4, 5]);

  act(() => result.current.refresh());
  rerender({ filters: { userRef: 'u2' } });
  await open[10]?.answer({ items: [{ id: 9 }] });
  expect(result.current).toMatchObject({ items: [], isLoading: true });
});

test('submits once on a double tap, and shows an alert if the request fails', async () => {
  const { open, request } = createRequests<string>();
  const { result } = renderHook(() => useSubmit(request), { wrapper });
  await act(async () => {
    result.current.submit();
    result.current.submit();
  });
  expect(open).toHaveLength(1);
  expect(result.current.isSubmitting).toBe(true);
  await open[0]?.fail({ type: 'EXCEPTION_BOOKING_CONFLICT' });
  expect(showAlert).toHaveBeenCalledWith({
    title: 'Error',
    text: 'Another booking already exists at the same time.',
  });
});

test('an alert names the screen whose request has failed if the user has left it', async () => {
  const { open, request } = createRequests<void>();
  let title = 'Edit Plan';
  const navigation = { getCurrentOptions: () => ({ title }) } as never;
  const { result } = renderHook(() => useSubmit(request), {
    wrapper: ({ children }) => (
      <NavigationContainerRefContext value={navigation}>{wrapper({ children })}</NavigationContainerRefContext>
    ),
  });
  const getAlertTitle = async (request: number) => {
    await open[request]?.fail(new TypeError('Network request failed'));
    return jest.mocked(showAlert).mock.lastCall?.[0].title;
  };
  await act(async () => void result.current.submit());
  expect(await getAlertTitle(0)).toBe('Error');
  await act(async () => void result.current.submit());
  title = 'Plans';
  expect(await getAlertTitle(1)).toBe('Edit Plan');
});

test('does not call `onSuccess` if the component has unmounted during the request', async () => {
  const { open, request } = createRequests<string>();
  const onSuccess = jest.fn();
  const { result, unmount } = renderHook(() => useSubmit(request, { onSuccess }), { wrapper });
  await act(async () => {
    result.current.submit();
  });
  unmount();
  await open[0]?.answer('done');
  expect(onSuccess).not.toHaveBeenCalled();
});

test('submits once on a double tap, but also submits a tap on another row', async () => {
  const { open, request } = createRequests<string>();
  const { result } = renderHook(() => useSubmit((id: string) => request(id)), { wrapper });
  await act(async () => {
    result.current.submit('anna');
    result.current.submit('anna');
    result.current.submit('ben');
  });
  expect(open.map(({ args }) => args)).toEqual([['anna'], ['ben']]);
  expect(result.current.running).toEqual(['ben']);
  await open[1]?.answer('removed');
  expect(result.current).toMatchObject({ isSubmitting: true, running: ['anna'] });
  await open[0]?.answer('removed');
  expect(result.current).toMatchObject({ isSubmitting: false, running: undefined });
});

test('asks again if the confirmation text has changed, but not after the page has closed', async () => {
  const { open, request } = createRequests<{ refund: string }>();
  const work = jest.fn(async () => undefined);
  jest.mocked(showConfirmation).mockResolvedValue(true);
  const { result, unmount } = renderHook(
    () =>
      useConfirmedSubmitWithRefetch({
        getConfirmation: ({ refund }) => ({ title: 'Cancel', text: refund }),
        refetch: request,
        submit: work,
      }),
    { wrapper },
  );
  const cancel = () => act(async () => void result.current.submit({ refund: 'all' }));
  const getQuestions = () => jest.mocked(showConfirmation).mock.calls.map(([{ text }]) => text);
  await cancel();
  await open[0]?.answer({ refund: 'none' });
  expect(getQuestions()).toEqual(['all', 'none']);
  expect(work).toHaveBeenCalledTimes(1);

  await cancel();
  unmount();
  await open[1]?.answer({ refund: 'none' });
  expect(getQuestions()).toEqual(['all', 'none', 'all']);
  expect(work).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenLastCalledWith(expect.objectContaining({ text: expect.stringMatching(/changed/) }));
});

test('polls while the page is visible, also after error responses', async () => {
  jest.useFakeTimers();
  const { open, request } = createRequests<void>();
  const store = createStore();
  const call = () => request as never;
  const page = createPage();
  const route = { key: 'visit', name: 'visit', path: '/visit' };
  const { result, rerender } = renderHook(() => usePolling(call, {}), {
    wrapper: ({ children }) => (
      <NavigationContext.Provider value={page.navigation}>
        <NavigationRouteContext.Provider value={{ ...route }}>
          <Provider store={store}>{children}</Provider>
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    ),
  });
  await open[0]?.fail(new Error('No connection'));
  act(() => jest.advanceTimersByTime(5000));
  expect(open).toHaveLength(2);
  await open[1]?.answer();
  act(() => jest.advanceTimersByTime(30_000));
  expect(open).toHaveLength(3);
  act(() => page.cover(true));
  act(() => jest.advanceTimersByTime(90_000));
  expect(open).toHaveLength(3);
  act(() => page.cover(false));
  expect(open).toHaveLength(4);
  await open[3]?.fail({ status: 403 });
  expect(result.current.error).toEqual({ status: 403 });
  act(() => jest.advanceTimersByTime(30_000));
  await open[4]?.answer();
  expect(result.current.error).toBeUndefined();

  // A push notification about the record opens the page that is already open.
  route.path = '/visit#2';
  rerender({});
  expect(open).toHaveLength(6);
  expect(result.current).toMatchObject({ hasResponse: true, isLoading: false });
  jest.useRealTimers();
});

test.each([
  ['returns a 503', async () => new Response('', { status: 503 }), { failing: 12, fresh: 0 }],
  // The first lost response counts as a lost connection, so the app refetches once it has reconnected.
  ['gets no response', () => Promise.reject(new TypeError('Network request failed')), { failing: 12, fresh: 1 }],
  ['returns a 404', async () => new Response('', { status: 404 }), { failing: 1, fresh: 0 }],
])('limits the retries per hour when a request %s', async (_, serve, expected) => {
  jest.useFakeTimers();
  const counts: Record<string, number> = { failing: 0, fresh: 0 };
  jest.spyOn(globalThis, 'fetch').mockImplementation((address) => {
    const name = String(address).split('/').at(-1) ?? '';
    counts[name] = (counts[name] ?? 0) + 1;
    return name === 'failing' ? serve() : Promise.resolve(new Response('{}'));
  });
  const { unmount } = renderHook(() => {
    useLatestResponse(() => fetchJson(get('/failing')), {});
    useOnReconnect(() => void fetchJson(get('/fresh')));
  });
  for (let minute = 0; minute < 60; minute += 1) {
    await act(() => jest.advanceTimersByTimeAsync(MINUTE));
    await fetchJson(get('/rooms'));
  }
  expect(counts).toMatchObject(expected);
  unmount();
  jest.useRealTimers();
});

test('refetches a page after an action has failed, once the page is visible', async () => {
  const [page, tap] = [createRequests<string>(), createRequests<void>()];
  const { cover, navigation } = createPage();
  const { result } = renderHook(
    () => ({ shown: usePageResponse(page.request, 'a booking'), moving: useSubmit(tap.request) }),
    {
      wrapper: ({ children }) => (
        <IntlProvider locale="en">
          <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
        </IntlProvider>
      ),
    },
  );
  await page.open[0]?.answer('at ten');
  act(() => cover(true));
  const move = () => act(async () => void result.current.moving.submit());
  await move();
  await tap.open[0]?.answer();
  act(() => cover(false));
  expect(page.open).toHaveLength(1);

  for (const [index, failure] of [
    // Another user has moved the booking.
    getErrorWithFields({ status: 400, type: 'EXCEPTION_BOOKING_CONFLICT' }),
    new TypeError('Network request failed'),
  ].entries()) {
    act(() => cover(true));
    await move();
    await tap.open[index + 1]?.fail(failure);
    expect(page.open).toHaveLength(index + 1);
    act(() => cover(false));
    await page.open[index + 1]?.answer(`moved ${index}`);
    expect(result.current.shown.response).toBe(`moved ${index}`);
  }
});

test('refetches a page when a change succeeds after its screen has closed', async () => {
  const [page, tap] = [createRequests<string>(), createRequests<void>()];
  const { navigation } = createPage();
  const { result } = renderHook(() => usePageResponse(page.request, 'a booking'), {
    wrapper: ({ children }) => <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>,
  });
  const dialog = renderHook(() => useSubmit(tap.request), { wrapper });
  await act(async () => void dialog.result.current.submit());
  dialog.unmount();
  await page.open[0]?.answer('booked');
  await tap.open[0]?.answer();
  await page.open[1]?.answer('canceled');
  expect(result.current.response).toBe('canceled');
});

test('clears the badges of a page only after it has loaded', () => {
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ben' } }));
  const dismiss = jest.fn(async () => undefined);
  const loading = { isLoading: true, isRefreshing: false, reload: async () => undefined };
  const { rerender } = renderHook(({ load }: { load: LoadState }) => useClearBadges(() => dismiss, {}, load), {
    initialProps: { load: loading },
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  rerender({ load: { ...loading, isLoading: false, error: getErrorWithFields({ status: 500 }) } });
  expect(dismiss).not.toHaveBeenCalled();
  rerender({ load: { ...loading, isLoading: false } });
  expect(dismiss).toHaveBeenCalledTimes(1);
});
