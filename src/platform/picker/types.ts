import type { ReactNode } from 'react';

export interface PickerProps {
  /** What screen readers say. */
  label: string;
  /** What they add to it: browsers take the id of the text, phones the text. */
  'aria-describedby'?: string;
  accessibilityHint?: string;
  items: readonly { label: string }[];
  /** The position of the chosen item; -1 while there is none. */
  selectedIndex: number;
  onSelect: (index: number) => void;
  isDisabled?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** What the field shows while the list is closed. */
  children: ReactNode;
}
