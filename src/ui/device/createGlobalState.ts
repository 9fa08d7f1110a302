import { useSyncExternalStore } from 'react';

/** A value that belongs to the whole app, not to one screen. Components that use it draw anew when it changes. */
export function createGlobalState<Value>(initial: Value) {
  let value = initial;
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  const get = () => value;

  return {
    get,
    set: (next: Value) => {
      value = next;
      for (const listener of [...listeners]) listener();
    },
    useValue: () => useSyncExternalStore(subscribe, get),
  };
}
