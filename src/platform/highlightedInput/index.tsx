import { Text, TextInput } from 'react-native';
import type { HighlightedInputProps } from './types';

/** Multiline text input with coloured text. */
export function HighlightedInput({ runs, ...inputProps }: HighlightedInputProps) {
  return (
    <TextInput {...inputProps} multiline>
      {runs.map(({ text, color }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a piece of text is known by its place alone
        <Text key={index} style={{ color }}>
          {text}
        </Text>
      ))}
    </TextInput>
  );
}
