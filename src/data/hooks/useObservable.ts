import { useEffect, useState, useSyncExternalStore } from 'react';
import { createObservable, type Observable } from '@/data/store/createObservable';

/**
 * Wraps a value that is passed to another screen as a route parameter. React Navigation doesn't update parameters: without
 * this, the screen would show the value from when it was opened.
 */
export function useObservable<Value>(value: Value): Observable<Value> {
  const [observable] = useState(() => createObservable(value));
  useEffect(() => observable.set(value), [observable, value]);
  return observable;
}

/** Returns the current value, and rerenders when it changes. */
export const useObservableValue = <Value>({ get, subscribe }: Observable<Value>): Value =>
  useSyncExternalStore(subscribe, get);
