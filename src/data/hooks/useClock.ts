import { useSyncExternalStore } from 'react';
import { getServerTime } from '@/data/api/serverClock';
import { MINUTE } from '@/data/dates/durations';
import { subscribeToAppState } from '@/platform/appState';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;
let unsubscribeFromAppState: () => void;

function scheduleNextMinute() {
  clearTimeout(timer);
  timer = setTimeout(notifyListeners, MINUTE - (getServerTime() % MINUTE));
}

function notifyListeners() {
  scheduleNextMinute();
  for (const onMinute of [...listeners]) onMinute();
}

/** All components share one timer, because a long list can contain hundreds of relative dates. */
function subscribeToMinutes(onMinute: () => void) {
  listeners.add(onMinute);
  if (listeners.size === 1) {
    scheduleNextMinute();
    // Timers pause while an Android phone sleeps, so "Tomorrow" could stay for up to a minute after the app resumes.
    unsubscribeFromAppState = subscribeToAppState((appState) => appState === 'active' && notifyListeners());
  }
  return () => {
    listeners.delete(onMinute);
    if (listeners.size > 0) return;
    clearTimeout(timer);
    unsubscribeFromAppState();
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
