const listeners = new Set<() => void>();
let count = 0;

/**
 * Somebody wanted something, and it failed. What the pages show may be old: the server refuses for what has changed since
 * they were read, and where its answer got lost, nobody knows what it has done.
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
