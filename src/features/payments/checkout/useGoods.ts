import { useState } from 'react';
import { checkSeen } from '@/data/api/storeDecision';

/** Something for sale, as far as its buyer sees it. */
export interface Goods {
  seen: object;
  /** Fails where that has changed. */
  check: () => Promise<void>;
}

/**
 * What a dialog sells: as it was when the dialog opened, until somebody wants to buy it. Then it is fetched anew, and
 * where anything has changed that the dialog shows, the dialog shows it, and nothing is bought before the next tap.
 */
export function useGoods<Item>(opened: Item, getSeen: (item: Item) => object, fetchLatest: () => Promise<Item>) {
  const [item, setItem] = useState(opened);
  const seen = getSeen(item);
  const check = async () => {
    const latest = await fetchLatest();
    setItem(latest);
    checkSeen(seen, getSeen(latest));
  };
  return { item, goods: { seen, check } satisfies Goods };
}
