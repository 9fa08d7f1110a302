import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { IntlProvider } from 'react-intl';
import { MAX_NAME_LENGTH, MAX_TEXT_LENGTH } from '@/data/forms/limits';
import { SectionGroupInput } from './SectionGroupInput';
import { SectionGroupInputEmail } from './SectionGroupInputEmail';
import { TextareaAndroid } from './TextareaAndroid';
import { TextInputAndroid } from './TextInputAndroid';

const renderWithIntl = (element: ReactElement) => render(<IntlProvider locale="en">{element}</IntlProvider>);

const texts = { textError: 'Wrong', textWarning: 'Careful', textHelper: 'Help' };

test.each([
  [{ ...texts, isValid: false }, 'Wrong'],
  [{ ...texts, isValid: true }, 'Careful'],
  [{ ...texts, isValid: false, textError: undefined }, 'Help'],
  [{ textError: 'Wrong', textHelper: 'Help' }, 'Help'],
])('shows the error, the warning or the helper text of a text field, but never two of them: %j', (props, expected) => {
  renderWithIntl(<SectionGroupInput label="Title" value="" {...props} />);
  const shown = ['Wrong', 'Careful', 'Help'].filter((text) => screen.queryByText(text));
  expect(shown).toEqual([expected]);
});

test('an invalid email address has a default error text', () => {
  renderWithIntl(<SectionGroupInputEmail value="x" isValid={false} />);
  expect(screen.getByText('Type a valid Email.')).toBeOnTheScreen();
});

test('shows the placeholder only while the field has the focus, after the label has moved up', () => {
  jest.useFakeTimers();
  renderWithIntl(<TextInputAndroid label="Title" isRequired placeholder="Meeting room" value="" />);
  const input = screen.getByLabelText('Title*');

  fireEvent(input, 'focus');
  expect(input.props.placeholder).toBe('');
  act(() => jest.advanceTimersByTime(50));
  expect(input.props.placeholder).toBe('Meeting room');
  fireEvent(input, 'blur');
  expect(input.props.placeholder).toBe('');
  jest.useRealTimers();
});

function PriceField({ report }: { report: (price: string) => void }) {
  const [price, setPrice] = useState('1234.5');
  report(price);
  return <TextInputAndroid type="number" label="Price" value={price} onChange={setPrice} />;
}

test("a number field uses the number format of the user's language, and calls onChange with a plain number", () => {
  const report = jest.fn();
  render(
    <IntlProvider locale="de">
      <PriceField report={report} />
    </IntlProvider>,
  );
  const input = screen.getByLabelText('Price');
  expect(input).toHaveDisplayValue('1234,5');

  for (const [text, number, shown] of [
    ['1.200', '1200', '1200'],
    ['12,50 €', '12.5', '12,5'],
    ['12,5x,', '12,5x,', '12,5x,'],
  ] as const) {
    fireEvent.changeText(input, text);
    expect(input).toHaveDisplayValue(text);
    expect(report).toHaveBeenLastCalledWith(number);
    fireEvent(input, 'blur');
    expect(input).toHaveDisplayValue(shown);
  }
});

test('limits the text length to what the server accepts, but keeps longer existing texts', () => {
  const text = 'x'.repeat(MAX_NAME_LENGTH + 5);
  renderWithIntl(
    <>
      <TextInputAndroid label="Name" value="Pier" />
      <TextInputAndroid label="Old Name" value={text} />
      <TextareaAndroid label="Description" value={text} />
    </>,
  );
  const getMaximum = (label: string) => screen.getByLabelText(label).props.maxLength;
  expect(['Name', 'Old Name', 'Description'].map(getMaximum)).toEqual([MAX_NAME_LENGTH, text.length, MAX_TEXT_LENGTH]);
  // The field warns about the limit, because phones cut off a pasted text silently.
  expect(screen.getAllByText(/^You have reached the character limit/)).toHaveLength(1);
});

test('a disabled field calls no event handlers', () => {
  const report = jest.fn();
  renderWithIntl(
    <TextInputAndroid label="Title" value="" isDisabled onChange={report} onFocus={report} onBlur={report} />,
  );
  const input = screen.getByLabelText('Title');
  fireEvent(input, 'focus');
  fireEvent.changeText(input, 'x');
  fireEvent(input, 'blur');
  expect(report).not.toHaveBeenCalled();
});
