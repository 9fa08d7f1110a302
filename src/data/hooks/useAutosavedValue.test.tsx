import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';
import { TextInput } from 'react-native';
import { mockAppState, setAppState } from '@/platform/appState/forTests';
import { showAlert } from '@/platform/dialogs';
import { useAutosavedValue } from './useAutosavedValue';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

/** Values that the field has saved. */
let saves: string[];
/** Changes the stored value as another user would. */
let changeStored: (value: string) => void;

function Rate() {
  const [savedValue, setStored] = useState('19');
  changeStored = setStored;
  const { isValid, textError, onChange, ...field } = useAutosavedValue({
    savedValue,
    check: (text) => Number(text) >= 0,
    textError: 'Type a valid rate.',
    save: (text) => {
      saves.push(text);
      setStored(text);
    },
  });
  return <TextInput {...field} testID="rate" placeholder={isValid ? 'fine' : 'wrong'} onChangeText={onChange} />;
}

const open = (isFocused: boolean) =>
  render(
    <NavigationContext.Provider value={{ isFocused: () => isFocused } as never}>
      <IntlProvider locale="en">
        <Rate />
      </IntlProvider>
    </NavigationContext.Provider>,
  );
const field = () => screen.getByTestId('rate').props;
const type = (text: string) => fireEvent.changeText(screen.getByTestId('rate'), text);
const leave = () => fireEvent(screen.getByTestId('rate'), 'blur');

beforeEach(() => {
  saves = [];
  mockAppState();
  jest.mocked(showAlert).mockClear();
});

test('saves a changed value once, when the user leaves the field, the app or the page', () => {
  open(false);
  leave();
  type('7');
  leave();
  type('8');
  act(() => setAppState('background'));
  expect(field().value).toBe('8');
  type('9');
  screen.unmount();
  expect(saves).toEqual(['7', '8', '9']);
});

test("keeps another user's value when the user has restored the former one before", () => {
  open(false);
  type('1');
  type('19');
  leave();
  act(() => changeStored('7'));
  expect(field().value).toBe('7');
  screen.unmount();
  expect(saves).toEqual([]);
});

test.each([
  ['shows an alert when the user leaves the page', false, 1],
  ['shows no alert when only the field is hidden', true, 0],
])('does not save an invalid value, and %s', (_, isFocused, alerts) => {
  open(isFocused);
  type('-1');
  leave();
  expect(field()).toMatchObject({ value: '-1', placeholder: 'wrong' });
  type('-2');
  expect(field().placeholder).toBe('fine');
  screen.unmount();
  expect(saves).toEqual([]);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});
