import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';
import { InputAccessoryView } from './InputAccessoryView';
import { KeyboardAccessoryProvider } from './KeyboardAccessoryProvider';
import { TextareaWithKeyboardAccessory } from './TextareaWithKeyboardAccessory';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

let insertPhoto: (text: string) => void;

function Form() {
  const [text, setText] = useState('Hello world');
  return (
    <IntlProvider locale="en">
      <KeyboardAccessoryProvider>
        <TextareaWithKeyboardAccessory
          label="Text"
          value={text}
          onChange={setText}
          onMediaCameraUpload={(insert) => {
            insertPhoto = insert;
          }}
        />
        <InputAccessoryView />
      </KeyboardAccessoryProvider>
    </IntlProvider>
  );
}

const getInput = () => screen.getByLabelText('Text');
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const select = (start: number, end: number) =>
  fireEvent(getInput(), 'selectionChange', { nativeEvent: { selection: { start, end } } });

test('the buttons show while the text is being written, and put marks around what is selected', () => {
  render(<Form />);
  expect(screen.queryByRole('button')).toBeNull();

  fireEvent(getInput(), 'focus');
  tap('Bold');
  expect(getInput().props).toMatchObject({ value: 'Hello world****', selection: { start: 13, end: 13 } });
  select(0, 5);
  tap('Link');
  expect(getInput().props).toMatchObject({ value: '[Hello]() world****', selection: { start: 8, end: 8 } });
  select(10, 15);
  tap('Italic');
  tap('Strikethrough');
  expect(getInput().props.value).toBe('[Hello]() _world_~~~~****');

  fireEvent(getInput(), 'blur', { nativeEvent: {} });
  expect(screen.queryByRole('button')).toBeNull();
});

test('a photo goes into the text as it is once the photo is there', () => {
  render(<Form />);
  fireEvent(getInput(), 'focus');
  select(6, 11);
  tap('Take Photo');
  fireEvent(getInput(), 'blur', { nativeEvent: {} });
  fireEvent.changeText(getInput(), 'Hello Anna');
  select(10, 10);
  act(() => insertPhoto('![](photo)'));
  expect(getInput().props.value).toBe('Hello Anna![](photo)');
});
