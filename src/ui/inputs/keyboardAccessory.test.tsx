import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';
import { tap } from '@/data/hooks/tapForTests';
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
const select = (start: number, end: number) =>
  fireEvent(getInput(), 'selectionChange', { nativeEvent: { selection: { start, end } } });

test('shows the toolbar while the text area has the focus, and formats the selected text', async () => {
  render(<Form />);
  expect(screen.queryByRole('button')).toBeNull();

  fireEvent(getInput(), 'focus', {});
  await tap('Bold');
  expect(getInput().props).toMatchObject({ value: 'Hello world****', selection: { start: 13, end: 13 } });
  select(0, 5);
  await tap('Link');
  expect(getInput().props).toMatchObject({ value: '[Hello]() world****', selection: { start: 8, end: 8 } });
  select(10, 15);
  await tap('Italic');
  await tap('Strikethrough');
  expect(getInput().props.value).toBe('[Hello]() _world_~~~~****');

  fireEvent(getInput(), 'blur', { nativeEvent: {} });
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  ['the selected text is unchanged', [6, 11], 'Hello world', 'Hello ![](photo)'],
  ['the selected text was replaced', [6, 11], 'Hello Anna', 'Hello Anna![](photo)'],
  ['text was typed at the cursor', [5, 5], 'Hello, dear world', 'Hello, dear![](photo) world'],
  ['text was added before the cursor', [5, 5], 'Oh, Hello world', 'Oh, Hello![](photo) world'],
  ['text was added after the cursor', [5, 5], 'Hello world!', 'Hello![](photo) world!'],
  ['the selected text was deleted', [6, 11], 'He', 'He![](photo)'],
])(
  'inserts an uploaded photo at the position where it was picked when %s',
  async (_where, [start = 0, end = 0], textByThen, expected) => {
    render(<Form />);
    fireEvent(getInput(), 'focus', {});
    select(start, end);
    await tap('Take Photo');
    fireEvent(getInput(), 'blur', { nativeEvent: {} });
    fireEvent.changeText(getInput(), textByThen);
    act(() => insertPhoto('![](photo)'));
    expect(getInput().props.value).toBe(expected);
  },
);

test('inserts photos in the order of selection when they were picked for the same position', async () => {
  render(<Form />);
  fireEvent(getInput(), 'focus', {});
  select(5, 5);
  await tap('Take Photo');
  const insertFirst = insertPhoto;
  await tap('Take Photo');
  act(() => insertFirst('![](one)'));
  act(() => insertPhoto('![](two)'));
  expect(getInput().props.value).toBe('Hello![](one)![](two) world');
});
