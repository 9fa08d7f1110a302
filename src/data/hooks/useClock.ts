import { useSyncExternalStore } from 'react';
import { MINUTE } from '@/data/helpers/durations';

function subscribeToMinutes(onMinute: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        onMinute();
        wait();
      },
      MINUTE - (Date.now() % MINUTE),
    );
  };
  wait();
  return () => clearTimeout(timer);
}

const getMinute = () => Date.now() - (Date.now() % MINUTE);

/** The current time for rules that ask for it, as of the last full minute. */
export const useNow = () => useClock((now) => now);

/** Reads something from the clock each minute. The component draws anew only when that has changed. */
export function useClock<Value extends string | number | boolean | undefined>(read: (now: number) => Value): Value {
  return useSyncExternalStore(subscribeToMinutes, () => read(getMinute()));
}
