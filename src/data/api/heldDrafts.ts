const listeners = new Set<() => void>();
let held: readonly string[] = [];

function setHeld(keys: readonly string[]) {
  held = keys;
  for (const listener of [...listeners]) listener();
}

/** Hides a draft from other forms while it is in an open dialog, or in flight. */
export const holdDraft = (key: string) => setHeld([...held, key]);

export const releaseDraft = (key: string) => setHeld(held.filter((each) => each !== key));

export const getHeldDrafts = () => held;

export function subscribeToHeldDrafts(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
