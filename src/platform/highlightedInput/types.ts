import type { Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export interface HighlightedInputProps
  extends Omit<TextInputProps, 'value' | 'defaultValue' | 'children' | 'multiline'> {
  ref?: Ref<TextInput>;
  /** The text, split into coloured parts. */
  runs: readonly { text: string; color: string }[];
}
