import type { Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export interface HighlightedInputProps
  extends Omit<TextInputProps, 'value' | 'defaultValue' | 'children' | 'multiline'> {
  ref?: Ref<TextInput>;
  /** The text in pieces, each in its colour. */
  runs: readonly { text: string; color: string }[];
}
