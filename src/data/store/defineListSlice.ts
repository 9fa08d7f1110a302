import { DAY } from '@/data/dates/durations';
import { defineSlice, type OnAction, type Slice } from './defineSlice';

/**
 * How long records are stored on the device after their end. Without a limit, the bookings of all viewed days would
 * fill it.
 */
const RETENTION_AFTER_END = 7 * DAY;

const hasEndedLongAgo = (endDate = '') => Date.parse(endDate) < Date.now() - RETENTION_AFTER_END;

/**
 * Defines a slice with a single list. Its handlers receive the list and return the new one. With `getEndDate`, records
 * aren't stored on the device longer than a week after their end.
 */
export function defineListSlice<State extends { [List in keyof State]: unknown[] }>(
  list: keyof State & string,
  on: (on: OnAction<State[keyof State], State[keyof State]>) => void,
  getEndDate?: (item: State[keyof State][number]) => string | undefined,
): Slice<State> {
  return defineSlice<State>({
    name: `${list}Reducers`,
    initial: { [list]: [] as unknown[] } as State,
    storeAs:
      getEndDate &&
      ({ [list]: (items: unknown[]) => items.filter((item) => !hasEndedLongAgo(getEndDate(item))) } as object),
    on: (onState) =>
      on((definitions, handle) =>
        onState(definitions, (state, action) => ({ [list]: handle(state[list], action) }) as Partial<State>),
      ),
  });
}
