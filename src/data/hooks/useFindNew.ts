import { useRef } from 'react';

interface FindNew<Item> {
  /** Notes what is there already. To be awaited before something is made. */
  remember: () => Promise<void>;
  /** Nothing, too, where it isn't known what was there. */
  find: (isWanted: (item: Item) => boolean) => Promise<Item | undefined>;
}

/**
 * Finds what somebody has just made among records that people make again and again: only what was not there before can
 * be it. When nobody can tell what was there, the work goes on all the same.
 */
export function useFindNew<Item extends { id: string }>(fetchLatest: () => Promise<Item[]>): FindNew<Item> {
  const known = useRef<Set<string>>(undefined);
  return {
    remember: async () => {
      if (known.current) return;
      const latest = await fetchLatest().catch(() => undefined);
      known.current = latest && new Set(latest.map(({ id }) => id));
    },
    find: async (isWanted) => {
      const ids = known.current;
      const found = ids && (await fetchLatest()).find((item) => !ids.has(item.id) && isWanted(item));
      if (found) ids?.add(found.id);
      return found;
    },
  };
}
