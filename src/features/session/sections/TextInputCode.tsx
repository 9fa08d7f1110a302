import { TextInputAndroid, type TextInputAndroidProps } from '@/ui/inputs/TextInputAndroid';

export const CODE_MAX_LENGTH = 6;

/** Takes a code that came by mail; phones offer to fill it in. */
export function TextInputCode({ onChange, ...props }: TextInputAndroidProps) {
  return (
    <TextInputAndroid
      {...props}
      inputMode="decimal"
      autoComplete="one-time-code"
      textContentType="oneTimeCode"
      returnKeyType="done"
      // A pasted code may come with blanks.
      onChange={(text) => onChange?.(text.replace(/\s/g, '').slice(0, CODE_MAX_LENGTH))}
    />
  );
}
