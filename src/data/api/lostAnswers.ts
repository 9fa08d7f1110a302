const listeners = new Set<() => void>();
let count = 0;

/** Somebody has sent something, and nobody knows what has become of it: what the pages show of it may be old. */
export function noteLostAnswer() {
  count += 1;
  for (const listener of [...listeners]) listener();
}

export const countLostAnswers = () => count;

export function subscribeToLostAnswers(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
