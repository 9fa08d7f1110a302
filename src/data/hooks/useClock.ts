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

/** All components share one timer, because a long list can contain hundreds of relative dates. */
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
 * Returns the server's time, rounded down to the minute. The device's clock may be wrong, and the server decides what
 * can still be booked or refunded.
 */
export const useNow = () => useClock((now) => now);

/** Returns a value that depends on the time, and updates it every minute. Rerenders only if the value changes. */
export function useClock<Value extends string | number | boolean | undefined>(read: (now: number) => Value): Value {
  return useSyncExternalStore(subscribeToMinutes, () => read(getCurrentMinute()));
}
