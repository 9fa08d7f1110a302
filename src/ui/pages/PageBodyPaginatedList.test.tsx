import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { FlatList, Text } from 'react-native';
import { detectConnectionLoss } from '@/data/api/connection';
import type { Page } from '@/data/api/createPageFetcher';
import { tap } from '@/data/hooks/tapForTests';
import { PageBodyPaginatedList } from './PageBodyPaginatedList';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
jest.mock('@/ui/navigation/useGoBack', () => ({ useGoBack: () => jest.fn() }));
jest.mock('@/ui/navigation/useOnScreenRefocus', () => ({ useOnScreenRefocus: () => undefined }));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const mockPage = { refetchKey: 0 };
jest.mock('@/data/hooks/usePageRefetchKey', () => ({ usePageRefetchKey: () => mockPage.refetchKey }));

interface Item {
  id: string;
}

const fetchPage = jest.fn<Promise<Page<Item>>, unknown[]>();
const page = (ids: string, searchQueryNext?: string | null): Page<Item> => ({
  items: ids.split('').map((id) => ({ id })),
  searchQueryNext,
});

const createPage = () => (
  <IntlProvider locale="en">
    <PageBodyPaginatedList
      fetchPage={fetchPage}
      filters={{ userRef: 'me' }}
      renderRow={({ id }) => <Text testID="row">{id}</Text>}
      emptyText={{ id: 'empty', defaultMessage: 'Nothing' }}
      failedText={{ id: 'failed', defaultMessage: 'Failed' }}
    />
  </IntlProvider>
);

async function renderPage() {
  render(createPage());
  await act(async () => undefined);
}

const reachEnd = () =>
  act(async () => {
    fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  });
const getRows = () =>
  screen
    .queryAllByTestId('row')
    .map(({ props }) => props.children)
    .join('');
const getQueries = () => fetchPage.mock.calls.map(([, searchQueryNext]) => searchQueryNext);

beforeEach(() => fetchPage.mockReset());

test('loads one page after the other until there is no next page', async () => {
  fetchPage.mockResolvedValueOnce(page('ab', 'offset=2')).mockResolvedValueOnce(page('cd', ''));
  await renderPage();
  expect(getRows()).toBe('ab');
  await reachEnd();
  await reachEnd();
  expect(getRows()).toBe('abcd');
  expect(getQueries()).toEqual([undefined, 'offset=2']);
});

test('keeps the rows when a later page fails, and retries it when the user reaches the end again', async () => {
  fetchPage.mockResolvedValueOnce(page('ab', 'offset=2')).mockRejectedValue(new Error());
  await renderPage();
  await reachEnd();
  expect(screen.getByText('Retry')).toBeTruthy();
  await reachEnd();
  expect(getRows()).toBe('ab');
  expect(getQueries()).toEqual([undefined, 'offset=2', 'offset=2']);
});

test('loads the next page after a refetch when the user has reached the end in the meantime', async () => {
  fetchPage.mockResolvedValueOnce(page('ab', 'offset=2'));
  await renderPage();
  let respond: (response: Page<Item>) => void = () => undefined;
  fetchPage.mockReturnValueOnce(
    new Promise((resolve) => {
      respond = resolve;
    }),
  );
  fetchPage.mockResolvedValueOnce(page('cd', ''));
  mockPage.refetchKey += 1;
  screen.rerender(createPage());
  await reachEnd();
  expect(getRows()).toBe('ab');
  await act(async () => respond(page('ab', 'offset=2')));
  expect(getRows()).toBe('abcd');
  expect(getQueries()).toEqual([undefined, undefined, 'offset=2']);
});

test('refetches once more when the records change while the list is being refetched', async () => {
  fetchPage.mockResolvedValueOnce(page('ab')).mockResolvedValueOnce(page('ab')).mockResolvedValue(page('b'));
  await renderPage();
  for (let change = 0; change < 2; change += 1) {
    mockPage.refetchKey += 1;
    screen.rerender(createPage());
  }
  await act(async () => undefined);
  expect(getRows()).toBe('b');
});

test('retries a failed first page when the user taps "Retry"', async () => {
  fetchPage.mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ items: [] });
  await renderPage();
  await tap('Retry');
  expect(screen.getByText('Nothing')).toBeTruthy();
});

test('keeps showing the empty state while an empty list is refetched', async () => {
  fetchPage.mockResolvedValueOnce({ items: [] });
  await renderPage();
  let respond: (response: Page<Item>) => void = () => undefined;
  fetchPage.mockReturnValueOnce(
    new Promise((resolve) => {
      respond = resolve;
    }),
  );
  mockPage.refetchKey += 1;
  screen.rerender(createPage());
  expect(screen.getByText('Nothing')).toBeTruthy();
  await act(async () => respond(page('a')));
  expect(getRows()).toBe('a');
});

test('refetches the list when the app resumes, and again on reconnect if that fails', async () => {
  fetchPage.mockResolvedValueOnce(page('ab', 'offset=2')).mockResolvedValueOnce(page('cd', ''));
  await renderPage();
  await reachEnd();
  fetchPage.mockImplementationOnce(() => detectConnectionLoss('/list', Promise.reject(new Error('No connection'))));
  mockPage.refetchKey += 1;
  screen.rerender(createPage());
  await act(async () => undefined);
  expect(getRows()).toBe('abcd');

  fetchPage.mockImplementation(async (_, query) => (query ? page('bcd', '') : page('xa', 'offset=2')));
  await act(() => detectConnectionLoss('/list', Promise.resolve()));
  await act(async () => undefined);
  expect(getRows()).toBe('xa');
});
