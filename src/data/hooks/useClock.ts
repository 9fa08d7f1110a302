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

/** Reads something from the clock each minute. The component draws anew only when that has changed. */
export function useClock<Value extends string | number | boolean | undefined>(read: (minute: number) => Value): Value {
  return useSyncExternalStore(subscribeToMinutes, () => read(Date.now() - (Date.now() % MINUTE)));
}
