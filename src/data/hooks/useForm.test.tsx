import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { isEmailEmptyOrValid, isEmailFilledAndValid, isPriceNon0Valid, isStringFilled } from '@/data/forms/validation';
import { tap } from '@/data/hooks/tapForTests';
import { useForm } from './useForm';

const onSend = jest.fn();

function Form() {
  const form = useForm({
    initialValues: { email: '', title: '', hasPrice: false, price: '' },
    validators: {
      title: isStringFilled,
      price: (price, { hasPrice }) => !hasPrice || isPriceNon0Valid(price),
      email: isEmailFilledAndValid,
    },
    validatorsOnBlur: { email: isEmailEmptyOrValid },
  });
  const input = (name: 'email' | 'title' | 'price') => {
    const { isValid, onChange, ...field } = form.getFieldProps(name);
    return <TextInput {...field} placeholder={isValid ? name : `${name}!`} onChangeText={onChange} />;
  };
  return (
    <>
      {input('email')}
      {input('title')}
      {input('price')}
      <Text role="button" onPress={() => form.getSwitchProps('hasPrice').onChange(!form.values.hasPrice)}>
        Charge
      </Text>
      <Text role="button" onPress={() => form.validate() && onSend(form.values)}>
        Send
      </Text>
      <Text role="button" onPress={() => form.markInvalid('email')}>
        Refuse
      </Text>
      <Text>{form.isValid ? 'ready' : 'faulty'}</Text>
    </>
  );
}

const type = (name: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(name), text);
const leave = (name: string) => fireEvent(screen.getByPlaceholderText(name), 'blur');
const expectInvalid = (...names: string[]) => {
  expect(screen.queryAllByPlaceholderText(/!/).map(({ props }) => props.placeholder)).toEqual(names);
  expect(screen.getByText(names.length ? 'faulty' : 'ready')).toBeTruthy();
};

test('validates a field when it loses focus, and all fields on submit', async () => {
  render(<Form />);
  const focus = jest.spyOn(TextInput.prototype, 'focus');

  leave('email');
  expectInvalid();
  leave('title');
  expectInvalid('title!');
  type('title!', ' ');
  expectInvalid();

  await tap('Charge');
  await tap('Send');
  expectInvalid('email!', 'title!', 'price!');
  expect(focus.mock.contexts.map((input) => (input as TextInput).props.placeholder)).toEqual(['title!']);

  type('email!', 'a@b.de');
  type('title!', 'Desk');
  type('price!', '2.5');
  await tap('Send');
  expect(onSend).toHaveBeenCalledWith({ email: 'a@b.de', title: 'Desk', hasPrice: true, price: '2.5' });

  await tap('Refuse');
  expectInvalid('email!');
  leave('email!');
  expectInvalid('email!');
});

test('ignores the error of a hidden field', async () => {
  render(<Form />);
  await tap('Charge');
  leave('price');
  expectInvalid('price!');
  await tap('Charge');
  expectInvalid();
});
