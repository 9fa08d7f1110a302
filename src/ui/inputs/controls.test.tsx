import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { IntlProvider } from 'react-intl';
import { tap } from '@/data/hooks/tapForTests';
import { showDateDialog } from '@/platform/dialogs';
import { DateRangePicker } from './DateRangePicker';
import { ListItemStepper } from './ListItemStepper';
import { ListItemSwitch } from './ListItemSwitch';
import { SectionGroupSelect } from './SectionGroupSelect';
import { SectionGroupVisibility } from './SectionGroupVisibility';

jest.mock('@/platform/dialogs', () => ({ showDateDialog: jest.fn(), showListDialog: jest.fn() }));
const mockNavigate = jest.fn();
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));

const renderWithIntl = (element: ReactElement) => render(<IntlProvider locale="en">{element}</IntlProvider>);

const texts = { textError: 'Wrong', textWarning: 'Careful', textHelper: 'Help' };

test.each([
  [{ ...texts, isValid: false }, 'Wrong'],
  [{ ...texts, isValid: false, textError: undefined }, 'Careful'],
  [{ ...texts, isValid: true }, 'Careful'],
  [{ textError: 'Wrong', textHelper: 'Help' }, 'Help'],
])('shows the error, the warning or the helper text of a select, but never two of them: %j', (props, expected) => {
  for (const presentation of [{}, { modeAndroid: 'dialog' as const }, { withPhoto: true }]) {
    renderWithIntl(<SectionGroupSelect label="Room" items={[]} {...presentation} {...props} />);
    expect(['Wrong', 'Careful', 'Help'].filter((text) => screen.queryByText(text))).toEqual([expected]);
    screen.unmount();
  }
});

test('a select with more than 15 items opens a screen with a search', async () => {
  const items = Array.from({ length: 16 }, (_, index) => ({ key: index, value: `${index}`, label: `Room ${index}` }));
  renderWithIntl(<SectionGroupSelect label="Room" items={items.slice(1)} selected="3" />);
  await tap('Room');
  expect(mockNavigate).not.toHaveBeenCalled();
  renderWithIntl(<SectionGroupSelect label="Room" items={items} selected="3" />);
  await tap(/Room 3/);
  const [[name, { choice, selected }]] = mockNavigate.mock.calls;
  expect({ name, selected, items: choice.get().items }).toEqual({
    name: 'ModalSelectItemsNative',
    selected: '3',
    items,
  });
});

const acme = { id: 'acme', title: 'Acme' };

test.each([
  ['without other limits', {}, 'Visible to members in their location.'],
  ['on a page for administrators', { pageVisibilityType: 'admins' }, 'Visible to administrators only.'],
  ['on a public page', { pageVisibilityType: 'public' }, 'Visible to members in their location.'],
  ['assigned to a company', { companies: [acme] }, 'Visible to company members only.'],
  [
    'assigned to a company whose plan has ended',
    { companies: [{ ...acme, subscription: { startDate: '2025-01-01', endDate: '2025-02-01' } }] },
    'Visible to members in their location.',
  ],
])('the visibility hint says who can see a record for members %s', (_, limits, hint) => {
  renderWithIntl(<SectionGroupVisibility selected="members" onChange={jest.fn()} {...limits} />);
  expect(screen.getByText(hint)).toBeOnTheScreen();
});

test.each([
  [{ value: 0 }, ['+']],
  [{ value: 1, valueMin: 1, valueMax: 1 }, []],
  [{ value: '3', valueMax: 3 }, ['-']],
  [{ value: 'CHF 0.00', valueMin: 1, valueMax: 1 }, ['-', '+']],
  [{ value: 5, isDisabled: true }, []],
])('a stepper with %j enables the buttons %j', (props, offered) => {
  renderWithIntl(<ListItemStepper label="Quantity" onMinusTap={jest.fn()} onPlusTap={jest.fn()} {...props} />);
  expect(['-', '+'].filter((name) => screen.queryByRole('button', { name, disabled: false }))).toEqual(offered);
});

test('a switch calls onChange with the new state, and stays as it is until its parent updates it', async () => {
  const onChange = jest.fn();
  renderWithIntl(<ListItemSwitch label="Rooms" isChecked isModeButtonAndroid onChange={onChange} />);
  await tap('Rooms', { role: 'switch', checked: true });
  await tap('Rooms', { role: 'switch', checked: true });
  expect(onChange.mock.calls).toEqual([[false], [false]]);
});

const day = (text: string) => {
  const [year = 0, month = 0, date = 0] = text.split('-').map(Number);
  return { year, month: month - 1, day: date };
};

test.each([
  ['Start Date', '2025-12-10', '2025-12-10', '2025-12-12'],
  ['Start Date', '2025-12-12', '2025-12-12', '2025-12-12'],
  ['Start Date', '2025-12-15', '2025-12-15', '2026-01-15'],
  ['Start Date', '2026-01-31', '2026-01-31', '2026-03-03'],
  ['End Date', '2025-12-20', '2025-12-11', '2025-12-20'],
  ['End Date', '2025-01-10', '2024-12-10', '2025-01-10'],
])('picking the %s %s sets the date range to %s – %s', async (label, picked, fromDate, toDate) => {
  const onChange = jest.fn();
  renderWithIntl(<DateRangePicker fromDate={day('2025-12-11')} toDate={day('2025-12-12')} onChange={onChange} />);

  jest.mocked(showDateDialog).mockResolvedValueOnce(undefined);
  await tap(new RegExp(label));
  expect(onChange).not.toHaveBeenCalled();

  jest.mocked(showDateDialog).mockResolvedValueOnce(day(picked));
  await tap(new RegExp(label));
  expect(onChange).toHaveBeenCalledWith({ fromDate: day(fromDate), toDate: day(toDate) });
});
