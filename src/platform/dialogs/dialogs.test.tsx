import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Alert, type GestureResponderEvent, type HostInstance, Platform } from 'react-native';
import { mockAppState, setAppState } from '@/platform/appState/forTests';
import { DialogHost } from '@/platform/dialogHost';
import { rememberPressedControl } from '@/platform/dialogHost/screenReaderFocus';
import { showAlert, showConfirmation, showMenu, showProgress } from '.';
import { getMenuPosition } from './getMenuPosition';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const colors = {
  surface: '#fff',
  onSurface: '#000',
  onSurfaceVariant: '#444',
  outline: '#777',
  surfaceVariant: '#ddd',
  primary: '#00f',
  onPrimary: '#fff',
  error: '#f00',
};
const anchor = { getBoundingClientRect: () => ({ left: 340, right: 380, top: 8, bottom: 48 }) };
const items = [{ label: 'Edit' }, { label: 'Share', isDisabled: true }, { label: 'Delete', isDestructive: true }];

const renderHost = () =>
  render(
    <DialogHost
      colors={colors}
      locale="en"
      texts={{ ok: 'OK', cancel: 'Cancel', close: 'Close', loading: '', copied: 'Copied' }}
    />,
  );

test('VoiceOver finds only "Cancel" over a stalled request, and then returns to the pressed button', async () => {
  renderHost();
  const moveFocus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
  const pressed = {} as HostInstance;
  rememberPressedControl({ currentTarget: pressed } as GestureResponderEvent);
  let result: Promise<unknown> | undefined;
  act(() => {
    result = showProgress(new Promise(() => undefined));
  });
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.press(await screen.findByText('Cancel'));
  expect(await result).toBeUndefined();
  expect(screen.queryByText('Cancel')).toBeNull();
  expect(moveFocus.mock.calls).toEqual([[pressed, 'focus']]);
});

test('a menu closes and resolves to the index of the tapped item', async () => {
  renderHost();
  let chosen: Promise<number | undefined> | undefined;
  act(() => {
    chosen = showMenu({ anchor, items });
  });
  fireEvent.press(screen.getByText('Share'));
  fireEvent.press(screen.getByText('Delete'));
  expect(await chosen).toBe(2);
  expect(screen.queryByText('Edit')).toBeNull();
});

test('keeps a menu inside the safe area, and next to its anchor in an iOS modal', () => {
  const window = { width: 390, height: 844, insets: { top: 47, right: 0, bottom: 34, left: 0 } };
  const box = (top: number, bottom: number) => ({
    getBoundingClientRect: () => ({ left: 16, right: 374, top, bottom }),
  });
  const sheet = {
    tagName: 'RN:RNSModalScreen',
    getBoundingClientRect: () => ({ left: 0, right: 390, top: 0, bottom: 784 }),
  };

  expect(getMenuPosition(box(100, 156), window)).toEqual({ left: 16, top: 156, maxHeight: 844 - 34 - 156 - 8 });
  expect(getMenuPosition(box(700, 756), window)).toEqual({ left: 16, bottom: 144, maxHeight: 700 - 47 - 8 });
  expect(getMenuPosition({ ...box(100, 156), parentElement: sheet }, window)).toMatchObject({ top: 216 });
});

test.each(['android', 'ios'] as const)(
  'shows queued alerts on %s one after the other, and only while the app is active',
  async (system) => {
    jest.replaceProperty(Platform, 'OS', system);
    mockAppState();
    const show = jest.spyOn(Alert, 'alert').mockClear().mockReturnValue();
    const getShown = () => show.mock.calls.map(([title]) => title);
    const press = (button: number) => act(async () => show.mock.lastCall?.[2]?.[button]?.onPress?.());
    const move = (state: 'active' | 'background') => act(async () => setAppState(state));

    await move('background');
    const answers: boolean[] = [];
    for (const title of ['Retry?', 'Go on?'])
      showConfirmation({ title, buttonNoLabel: 'No', buttonYesLabel: 'Yes' }).then((isYes) => answers.push(isYes));
    showAlert({ title: 'Error' });
    await move('background');
    expect(getShown()).toEqual([]);

    await move('active');
    expect(getShown()).toEqual(['Retry?']);
    await press(1);
    expect(getShown()).toEqual(['Retry?', 'Go on?']);
    await press(0);
    expect(getShown()).toEqual(['Retry?', 'Go on?', 'Error']);
    expect(answers).toEqual([true, false]);

    // Android drops an alert if the app is just going to the background, so it is shown again.
    await move('background');
    await move('active');
    expect(getShown().slice(3)).toEqual(system === 'android' ? ['Error'] : []);
    await press(0);
  },
);
