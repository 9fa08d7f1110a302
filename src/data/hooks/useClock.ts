import { useSyncExternalStore } from 'react';
import { getServerTime } from '@/data/api/serverClock';
import { MINUTE } from '@/data/dates/durations';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;

function scheduleNextMinute() {
  timer = setTimeout(
    () => {
      scheduleNextMinute();
      for (const onMinute of [...listeners]) onMinute();
    },
    MINUTE - (getServerTime() % MINUTE),
  );
}

/** One timer serves all: a long list has hundreds of texts that follow the clock. */
function subscribeToMinutes(onMinute: () => void) {
  listeners.add(onMinute);
  if (listeners.size === 1) scheduleNextMinute();
  return () => {
    listeners.delete(onMinute);
    if (listeners.size === 0) clearTimeout(timer);
  };
}

const getCurrentMinute = () => Math.floor(getServerTime() / MINUTE) * MINUTE;

/**
 * The current time for rules that ask for it, as of the last full minute. It is the server's, which decides what can still
 * be booked or is given back: people set the clocks of their devices as they like.
 */
export const useNow = () => useClock((now) => now);

/** Reads something from the clock each minute. The component draws anew only when that has changed. */
export function useClock<Value extends string | number | boolean | undefined>(read: (now: number) => Value): Value {
  return useSyncExternalStore(subscribeToMinutes, () => read(getCurrentMinute()));
}
