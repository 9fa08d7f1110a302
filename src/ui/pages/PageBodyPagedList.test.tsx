import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { FlatList, Text } from 'react-native';
import type { Page } from '@/data/api/pageCall';
import { PageBodyPagedList } from './PageBodyPagedList';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
jest.mock('@/ui/navigation/useReturn', () => ({ useReturn: () => jest.fn() }));
jest.mock('@/ui/navigation/useScreenReturn', () => ({ useScreenReturn: () => undefined }));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

interface Item {
  id: string;
}

const fetchPage = jest.fn<Promise<Page<Item>>, unknown[]>();
const page = (ids: string, searchQueryNext?: string | null): Page<Item> => ({
  items: ids.split('').map((id) => ({ id })),
  searchQueryNext,
});

async function draw() {
  render(
    <IntlProvider locale="en">
      <PageBodyPagedList
        fetchPage={fetchPage}
        filters={{ userRef: 'me' }}
        renderRow={({ id }) => <Text testID="row">{id}</Text>}
        emptyText={{ id: 'empty', defaultMessage: 'Nothing' }}
        failedText={{ id: 'failed', defaultMessage: 'Failed' }}
      />
    </IntlProvider>,
  );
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

test('pages follow each other until one names no next', async () => {
  fetchPage.mockResolvedValueOnce(page('ab', 'offset=2')).mockResolvedValueOnce(page('cd', ''));
  await draw();
  expect(getRows()).toBe('ab');
  await reachEnd();
  await reachEnd();
  expect(getRows()).toBe('abcd');
  expect(getQueries()).toEqual([undefined, 'offset=2']);
});

test('a later page that fails leaves the rows and the length of the list, and is asked for again at its end', async () => {
  fetchPage.mockResolvedValueOnce(page('ab', 'offset=2')).mockRejectedValue(new Error());
  await draw();
  await reachEnd();
  expect(screen.getByText('Retry')).toBeTruthy();
  await reachEnd();
  expect(getRows()).toBe('ab');
  expect(getQueries()).toEqual([undefined, 'offset=2', 'offset=2']);
});

test('a first page that fails can be asked for again', async () => {
  fetchPage.mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ items: [] });
  await draw();
  await act(async () => {
    fireEvent.press(screen.getByText('Retry'));
  });
  expect(screen.getByText('Nothing')).toBeTruthy();
});
