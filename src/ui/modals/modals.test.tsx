import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { IntlProvider } from 'react-intl';
import { tap } from '@/data/hooks/tapForTests';
import { createObservable } from '@/data/store/createObservable';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import ModalMultiselectNative from './ModalMultiselectNative';
import ModalSelectItemsNative from './ModalSelectItemsNative';

const mockClose = jest.fn();
const mockHeader: { rightButtons?: HeaderButton[]; searchBar?: { onChange: (text: string) => void } } = {};

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/ui/navigation/useCloseScreen', () => ({ useCloseScreen: () => mockClose }));
jest.mock('@/ui/headers/HeaderForModals', () => ({
  HeaderForModals: (header: object) => {
    Object.assign(mockHeader, header);
    return null;
  },
}));

const renderWithIntl = (element: ReactElement) => render(<IntlProvider locale="en">{element}</IntlProvider>);
const items = ['Aare', 'Birs', 'Café'].map((label) => ({ id: label, key: label, value: label, label }));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});

test('selects only the first tapped item, and closes once, when several rows are tapped', async () => {
  const onSelect = jest.fn();
  renderWithIntl(
    <ModalSelectItemsNative route={{ params: { choice: createObservable({ items, onSelect }), selected: 'Birs' } }} />,
  );
  await tap('Aare', { role: 'radio', checked: false });
  await tap('Birs', { role: 'radio', checked: true });
  act(() => jest.runOnlyPendingTimers());
  expect(onSelect.mock.calls).toEqual([['Aare']]);
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('selects items across several searches, and returns them once, in the order of selection', async () => {
  const onItemsSelect = jest.fn();
  renderWithIntl(
    <ModalMultiselectNative
      route={{ params: { choice: createObservable({ items, onItemsSelect }), itemsIdsSelected: ['Aare', 'Birs'] } }}
    />,
  );
  const tick = (name: string) => tap(name, { role: 'checkbox' });
  await tick('Aare');
  act(() => mockHeader.searchBar?.onChange('cafe'));
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  await tick('Café');
  act(() => mockHeader.searchBar?.onChange(' '));
  await tick('Aare');
  expect(onItemsSelect).not.toHaveBeenCalled();

  await act(async () => {
    mockHeader.rightButtons?.[0]?.onTap?.();
    mockHeader.rightButtons?.[0]?.onTap?.();
  });
  expect(onItemsSelect.mock.calls).toEqual([[{ itemsIdsSelected: ['Birs', 'Café', 'Aare'] }]]);
});

test('shows different empty states for a search without results and for an empty list, and items that arrive later', () => {
  const choice = createObservable({ items, onItemsSelect: jest.fn() });
  renderWithIntl(<ModalMultiselectNative route={{ params: { choice, itemsIdsSelected: [] } }} />);
  act(() => mockHeader.searchBar?.onChange('xyz'));
  expect(screen.getByText('Nothing found.')).toBeOnTheScreen();
  act(() => choice.set({ ...choice.get(), items: [] }));
  expect(screen.getByText('Nothing to select.')).toBeOnTheScreen();
  act(() => mockHeader.searchBar?.onChange(''));
  act(() => choice.set({ ...choice.get(), items }));
  expect(screen.getByText('Aare')).toBeOnTheScreen();
});
