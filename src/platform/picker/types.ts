import type { ReactNode } from 'react';

export interface PickerProps {
  /** Accessibility label. */
  label: string;
  /** Accessibility description: browsers use the id of a text, phones the text itself. */
  'aria-describedby'?: string;
  accessibilityHint?: string;
  items: readonly { label: string }[];
  /** Index of the selected item, or -1. */
  selectedIndex: number;
  onSelect: (index: number) => void;
  isDisabled?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The field's content while the menu is closed. */
  children: ReactNode;
}
