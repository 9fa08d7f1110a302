const listeners = new Set<() => void>();
let count = 0;

/**
 * Makes the open pages refetch. Call this when a payment was confirmed, and when a user's action has changed more records
 * than its response contains, or has failed: the server may have rejected it because of a change that the pages don't show
 * yet, or processed it although the response got lost.
 */
export function refetchPages() {
  count += 1;
  for (const listener of [...listeners]) listener();
}

export const getPageRefetchCount = () => count;

export function subscribeToPageRefetches(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
