import { useState } from 'react';
import { useIntl } from 'react-intl';
import { formatNumberInput, parseNumberInput } from '@/data/texts/numbers';
import type { TextInputAndroidProps } from './TextInputAndroid';

type FieldProps = Pick<TextInputAndroidProps, 'type' | 'value' | 'onChange' | 'onBlur'>;

/**
 * The text of a field. That of a number stands as somebody types it, and once it is left as the language writes what was
 * read; its form holds a plain number.
 */
export function useNumberInputProps({ type, value, onChange, onBlur }: FieldProps): Omit<FieldProps, 'type'> {
  const intl = useIntl();
  const [typed, setTyped] = useState<{ text: string; value: string }>();
  if (type !== 'number' && type !== 'rate') return { value, onChange, onBlur };
  return {
    // A number that changes by itself takes the place of what was typed.
    value: typed?.value === value ? typed.text : formatNumberInput(intl, value),
    onChange: (text) => {
      const number = parseNumberInput(intl, text, { isRate: type === 'rate' });
      setTyped({ text, value: number });
      onChange?.(number);
    },
    onBlur: (event) => {
      setTyped(undefined);
      onBlur?.(event);
    },
  };
}
