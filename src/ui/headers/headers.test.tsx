import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { createIntl, IntlProvider } from 'react-intl';
import { tap } from '@/data/hooks/tapForTests';
import { showMenu } from '@/platform/dialogs';
import { HeaderForModals } from './HeaderForModals';
import { HeaderForPages } from './HeaderForPages';
import { getModalCloseButton, getModalSaveButton } from './headerButtons';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/dialogs', () => ({ showMenu: jest.fn() }));
// Mocked because views have no layout in Jest.
jest.mock('@/platform/keyboardFocus', () => ({
  focusRingOnTopProps: {},
  useFocusNearestOnRemoval: () => () => undefined,
}));

const intl = createIntl({ locale: 'en' });
const Stack = createNativeStackNavigator();

function renderHeader(header: ReactElement) {
  render(
    <IntlProvider locale="en">
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Screen">{() => header}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </IntlProvider>,
  );
}

const getButtonNames = () => screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);

test('a page header shows icons from right to left, and other buttons in a menu', async () => {
  const onTap = jest.fn();
  const menuEntry = { showInContextMenu: true, onTap };
  renderHeader(
    <HeaderForPages
      titleText="Room"
      rightButtons={[
        { label: 'Edit', icon: 'edit', onTap },
        { label: 'Share', icon: 'share', onTap },
        { label: 'Archive', onTap },
        { label: 'Delete', ...menuEntry, enabled: false },
      ]}
    />,
  );

  expect(screen.UNSAFE_getByProps({ title: 'Room' })).toBeTruthy();
  expect(getButtonNames()).toEqual(['Share', 'Edit', 'More']);

  jest.mocked(showMenu).mockResolvedValueOnce(1);
  await tap('More');
  expect(jest.mocked(showMenu).mock.calls[0]?.[0].items).toMatchObject([
    { label: 'Delete', isDisabled: true },
    { label: 'Archive', isDisabled: false },
  ]);
  expect(onTap).toHaveBeenCalledTimes(1);
});

test('the menu of a page header is busy while the action of an entry is running', () => {
  const onTap = jest.fn();
  renderHeader(
    <HeaderForPages
      rightButtons={[
        { label: 'Edit', icon: 'edit', onTap },
        { label: 'Archive', onTap, isLoading: true },
        { label: 'Delete', onTap },
      ]}
    />,
  );
  expect(screen.getByRole('button', { name: 'More' })).toBeBusy();
  expect(screen.getByRole('button', { name: 'Edit' })).not.toBeBusy();
});

test.each([
  ['with a left button', [getModalCloseButton({ intl })], false],
  ['without a left button', [], true],
])(
  'the back button closes a modal screen only if its header has a left button (%s)',
  async (_, leftButtons, isStillOpen) => {
    const navigation = createNavigationContainerRef<{ Home: undefined; Modal: undefined }>();
    render(
      <IntlProvider locale="en">
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Home">{() => null}</Stack.Screen>
            <Stack.Screen name="Modal">{() => <HeaderForModals leftButtons={leftButtons} />}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>,
    );
    await act(async () => navigation.navigate('Modal'));
    await act(async () => navigation.goBack());
    expect(navigation.getCurrentRoute()?.name === 'Modal').toBe(isStillOpen);
  },
);

test('the header search calls onChange 200 ms after the last keystroke, and not after unmounting', () => {
  jest.useFakeTimers();
  const onChange = jest.fn();
  renderHeader(<HeaderForModals searchBar={{ onChange }} />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search'), text);
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  wait(200);
  type('r');
  wait(150);
  type('ro');
  wait(199);
  expect(onChange.mock.calls).toEqual([['']]);
  wait(1);
  expect(onChange.mock.calls).toEqual([[''], ['ro']]);

  type('room');
  screen.unmount();
  wait(1000);
  expect(onChange).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('the save button is labelled "Save" and ignores a custom icon', () => {
  const onTap = jest.fn();
  expect(getModalSaveButton({ intl, onTap, icon: 'add', enabled: false })).toEqual({
    icon: 'done',
    label: 'Save',
    onTap,
    enabled: false,
  });
});
