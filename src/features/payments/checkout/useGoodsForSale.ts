import { useState } from 'react';
import { throwIfChanged } from '@/data/api/createCheckedThunk';
import { SilentError } from '@/data/api/silentError';
import { alertError } from '@/data/errors/errors';

/** Something for sale, as far as its buyer sees it. */
export interface ShownGoods {
  seen: object;
  /** Fails where that has changed. */
  check: () => Promise<void>;
}

/**
 * What a dialog sells: as it was when the dialog opened, until somebody wants to buy it. Then it is fetched anew, and
 * where anything has changed that the dialog shows, the dialog shows it, and nothing is bought before the next tap.
 * `getEndText` says why it can't be had any more; the dialog has it as `endText`.
 */
export function useGoodsForSale<Item>(
  opened: Item,
  getSeen: (item: Item) => object,
  fetchLatest: () => Promise<Item>,
  getEndText: (item: Item) => string | undefined = () => undefined,
) {
  const [item, setItem] = useState(opened);
  const seen = getSeen(item);
  const check = async () => {
    const latest = await fetchLatest();
    setItem(latest);
    const text = getEndText(latest);
    if (text) {
      alertError({ text });
      throw new SilentError();
    }
    throwIfChanged(seen, getSeen(latest));
  };
  return { item, endText: getEndText(item), goods: { seen, check } satisfies ShownGoods };
}
