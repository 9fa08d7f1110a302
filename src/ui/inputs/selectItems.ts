import type { ReactNode } from 'react';
import type { IntlShape } from 'react-intl';

/** An item in a list for a single selection. */
export interface SelectItem<Value extends string = string> {
  key: string | number;
  label: string;
  value: Value;
  /** Email address of a user, which the search also finds. */
  email?: string;
  /** Shown in lists with photos. */
  photoUrl?: string;
  renderIconLeft?: (icon: { color: string; size: number }) => ReactNode;
}

/** Number of items that a phone can show at once. */
const MAX_ITEMS_WITHOUT_SEARCH = 15;

/** Whether a list is long enough to need a search field. */
export const needsSearch = (items: readonly unknown[]) => items.length > MAX_ITEMS_WITHOUT_SEARCH;

/** An item in a list for a multiple selection. */
export interface MultiselectItem {
  id: string;
  label?: string;
  /** Email address of a user, which the search also finds. */
  email?: string;
  description?: string;
  photoUrl?: string;
}

/** Value of an optional select without a selection. */
export const NOT_SELECTED = '';

/** Adds a "Not Selected" item to the items of an optional select. */
export const withEmptyItem = (intl: IntlShape, items: readonly SelectItem[] = []): SelectItem[] => [
  {
    key: NOT_SELECTED,
    value: NOT_SELECTED,
    label: intl.formatMessage({ defaultMessage: 'Not Selected' }),
    renderIconLeft: () => null,
  },
  ...items,
];

/** Creates the select items for the values of a setting. */
export const getSelectItems = <Value extends string>(
  intl: IntlShape,
  values: readonly Value[],
  getLabel: (intl: IntlShape, value: Value) => string | undefined,
): SelectItem<Value>[] => values.map((value) => ({ key: value, value, label: getLabel(intl, value) ?? '' }));
