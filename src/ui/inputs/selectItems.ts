import type { ReactNode } from 'react';
import type { IntlShape } from 'react-intl';

/** An entry of a list of which one may be chosen. */
export interface SelectItem<Value extends string = string> {
  key: string | number;
  label: string;
  value: Value;
  /** Of somebody, who is found by it. */
  email?: string;
  /** For lists with photos. */
  photoUrl?: string;
  renderIconLeft?: (icon: { color: string; size: number }) => ReactNode;
}

/** As many as a phone shows at once. */
const MAX_ITEMS_WITHOUT_SEARCH = 15;

/** Whether there are so many to choose from that people look for one by its name. */
export const needsSearch = (items: readonly unknown[]) => items.length > MAX_ITEMS_WITHOUT_SEARCH;

/** An entry of a list of which several may be chosen. */
export interface MultiselectItem {
  id: string;
  label?: string;
  /** Of somebody, who is found by it. */
  email?: string;
  description?: string;
  photoUrl?: string;
}

/** What a picker holds that may stand empty, and does. */
export const NOT_SELECTED = '';

/** The choices of a picker that may stand empty. */
export const withNotSelectedItem = (intl: IntlShape, items: readonly SelectItem[] = []): SelectItem[] => [
  {
    key: NOT_SELECTED,
    value: NOT_SELECTED,
    label: intl.formatMessage({ defaultMessage: 'Not Selected' }),
    renderIconLeft: () => null,
  },
  ...items,
];

/** The choices that a setting has, by their stored names. */
export const getSelectItems = <Value extends string>(
  intl: IntlShape,
  values: readonly Value[],
  getLabel: (intl: IntlShape, value: Value) => string | undefined,
): SelectItem<Value>[] => values.map((value) => ({ key: value, value, label: getLabel(intl, value) ?? '' }));
