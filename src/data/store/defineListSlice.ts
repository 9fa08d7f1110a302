import { DAY } from '@/data/dates/durations';
import { defineSlice, type OnAction, type Slice } from './defineSlice';

/** People look at other days every day: all that took place there would fill the device in time. */
const STORED_AFTER_END = 7 * DAY;

const hasEndedLongAgo = (endDate = '') => Date.parse(endDate) < Date.now() - STORED_AFTER_END;

/**
 * A slice that is one list of records: its handlers take the list and give the changed one. Where `getEndDate` tells
 * until when something takes place, the device forgets it a week later.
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
