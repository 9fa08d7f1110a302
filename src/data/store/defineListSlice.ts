import { defineSlice, type On, type Slice } from './defineSlice';

/** A slice that is one list of records: its handlers take the list and give the changed one. */
export function defineListSlice<State extends { [List in keyof State]: unknown[] }>(
  list: keyof State & string,
  on: (on: On<State[keyof State], State[keyof State]>) => void,
): Slice<State> {
  return defineSlice<State>({
    name: `${list}Reducers`,
    initial: { [list]: [] as unknown[] } as State,
    on: (onState) =>
      on((definitions, handle) =>
        onState(definitions, (state, action) => ({ [list]: handle(state[list], action) }) as Partial<State>),
      ),
  });
}
