import type { ReactNode } from 'react';

/** An entry of a list of which one may be chosen. */
export interface SelectItem<Value extends string = string> {
  key: string | number;
  label: string;
  value: Value;
  /** For lists with photos. */
  photoUrl?: string;
  renderIconLeft?: (icon: { color: string; size: number }) => ReactNode;
}

/** An entry of a list of which several may be chosen. */
export interface MultiselectItem {
  id: string;
  label?: string;
  photoUrl?: string;
}
