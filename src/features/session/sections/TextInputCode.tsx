import { TextInputAndroid, type TextInputAndroidProps } from '@/ui/inputs/TextInputAndroid';

export const CODE_MAX_LENGTH = 6;

/** Input for an emailed code. Phones offer to fill it in. */
export function TextInputCode({ onChange, ...props }: TextInputAndroidProps) {
  return (
    <TextInputAndroid
      {...props}
      inputMode="decimal"
      autoComplete="one-time-code"
      textContentType="oneTimeCode"
      returnKeyType="done"
      // Pasted codes may contain spaces.
      onChange={(text) => onChange?.(text.replace(/\s/g, '').slice(0, CODE_MAX_LENGTH))}
    />
  );
}
