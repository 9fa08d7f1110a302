import { useSyncExternalStore } from 'react';

/** Creates a state that is shared by the whole app. Components that call `useValue` re-render when it changes. */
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
