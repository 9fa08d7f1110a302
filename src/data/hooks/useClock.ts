import { useSyncExternalStore } from 'react';
import { MINUTE } from '@/data/helpers/durations';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;

function waitForMinute() {
  timer = setTimeout(
    () => {
      waitForMinute();
      for (const onMinute of [...listeners]) onMinute();
    },
    MINUTE - (Date.now() % MINUTE),
  );
}

/** One timer serves all: a long list has hundreds of texts that follow the clock. */
function subscribeToMinutes(onMinute: () => void) {
  listeners.add(onMinute);
  if (listeners.size === 1) waitForMinute();
  return () => {
    listeners.delete(onMinute);
    if (listeners.size === 0) clearTimeout(timer);
  };
}

const getMinute = () => Date.now() - (Date.now() % MINUTE);

/** The current time for rules that ask for it, as of the last full minute. */
export const useNow = () => useClock((now) => now);

/** Reads something from the clock each minute. The component draws anew only when that has changed. */
export function useClock<Value extends string | number | boolean | undefined>(read: (now: number) => Value): Value {
  return useSyncExternalStore(subscribeToMinutes, () => read(getMinute()));
}
