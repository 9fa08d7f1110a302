const listeners = new Set<() => void>();
let count = 0;

/**
 * Call this when a user's action has failed, so that open pages refetch. Their data may be stale: the server may have
 * rejected the action because of a change that they don't show yet, or processed it although the response got lost.
 */
export function noteFailure() {
  count += 1;
  for (const listener of [...listeners]) listener();
}

export const countFailures = () => count;

export function subscribeToFailures(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
