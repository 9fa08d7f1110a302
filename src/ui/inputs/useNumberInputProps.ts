import { useState } from 'react';
import { useIntl } from 'react-intl';
import { formatNumberInput, normalizeNumberInput } from '@/data/texts/numbers';
import type { TextInputAndroidProps } from './TextInputAndroid';

type FieldProps = Pick<TextInputAndroidProps, 'type' | 'value' | 'onChange' | 'onBlur'>;

/**
 * Returns the text props of a field. A number stays as the user has typed it until the field loses the focus, and is
 * then formatted in the user's language. The form holds a plain number, such as "1234.5".
 */
export function useNumberInputProps({ type, value, onChange, onBlur }: FieldProps): Omit<FieldProps, 'type'> {
  const intl = useIntl();
  const [typed, setTyped] = useState<{ text: string; value: string }>();
  if (type !== 'number' && type !== 'rate') return { value, onChange, onBlur };
  return {
    // If the form changes the number, show the new one instead of the typed text.
    value: typed?.value === value ? typed.text : formatNumberInput(intl, value),
    onChange: (text) => {
      const number = normalizeNumberInput(intl, text, { isRate: type === 'rate' });
      setTyped({ text, value: number });
      onChange?.(number);
    },
    onBlur: (event) => {
      setTyped(undefined);
      onBlur?.(event);
    },
  };
}
