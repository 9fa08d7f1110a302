import { useState } from 'react';
import { throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { SilentError } from '@/data/api/silentError';
import { alertError } from '@/data/errors/errors';

/** Something for sale, as shown to the buyer. */
export interface ShownGoods {
  seen: object;
  /** Rejects if the item has changed since it was shown. */
  check: () => Promise<void>;
}

/**
 * Returns the item that a dialog sells, as it was when the dialog was opened. `check` refetches the item before the
 * purchase. If a value that the dialog shows has changed, the dialog updates, and the user has to tap again to buy.
 * `getUnavailableText` returns the reason why an item is no longer available, which the dialog gets as `unavailableText`.
 */
export function useGoodsForSale<Item>(
  opened: Item,
  getSeen: (item: Item) => object,
  fetchLatest: () => Promise<Item>,
  getUnavailableText: (item: Item) => string | undefined = () => undefined,
) {
  const [item, setItem] = useState(opened);
  const seen = getSeen(item);
  const check = async () => {
    const latest = await fetchLatest();
    setItem(latest);
    const text = getUnavailableText(latest);
    if (text) {
      alertError({ text });
      throw new SilentError();
    }
    throwIfChanged(seen, getSeen(latest));
  };
  return { item, unavailableText: getUnavailableText(item), goods: { seen, check } satisfies ShownGoods };
}
