import type { Settings } from '@/data/records/settings';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from './actions/session';
import { FETCH_USER_DELETE_SUCCESS } from './actions/users';
import type { StoreAction } from './defineAction';
import { defineAction } from './defineAction';
import { itemsFilterReducer } from './lists';

/** The stored state is back; `payload` holds it by slice, or nothing when there was none. */
export const STORE_RESTORE = defineAction<{ payload?: Record<string, object | undefined> }>('STORE_RESTORE');

/** The stored state was removed from the device. */
export const STORE_PURGE = defineAction('STORE_PURGE');

/** The signed-in user went away, or another one came. */
export const SETTINGS_USER_REF_RESET = defineAction('SETTINGS_USER_REF_RESET');

/** Somebody signed in where nobody was. */
export const SETTINGS_USER_REF_LOGGED_IN = defineAction<{ userRef: string }>('SETTINGS_USER_REF_LOGGED_IN');

type Handler<State> = (state: State, action: never) => Partial<State> | undefined;

/** Names what a slice does on one or several actions: it returns the fields that change. */
export type OnAction<State, Changes = Partial<State> | undefined> = <Definition extends AnyActionDefinition>(
  definitions: Definition | Definition[],
  handle: (state: State, action: ReturnType<Definition>) => Changes,
) => void;

interface AnyActionDefinition {
  (...fields: never[]): { type: string };
  readonly type: string;
}

export interface Slice<State extends object> {
  (state: State | undefined, action: StoreAction): State;
  getInitialState: (values?: Partial<State>) => State;
  /** What of the state outlives the app, in the form in which it is stored. */
  getStoredState: (state: State) => Partial<State>;
  deviceOnly: DeviceOnly<State>;
}

/** Lists of what only this device knows, with the fields that tell their records apart and whose they are. */
type DeviceOnly<State> = { [Field in keyof State]?: { key: string; owner: string } };

/**
 * Whether such a record stays for its owner. No server could bring it back after a session that has ended; it goes with
 * those who sign out, and before somebody else signs in.
 */
const isKeptAfterAction: Record<string, (owner: unknown, action: StoreAction) => boolean> = {
  [SETTINGS_USER_REF_RESET.type]: Boolean,
  [FETCH_ACCOUNT_LOGOUT_SUCCESS.type]: () => false,
  [FETCH_USER_DELETE_SUCCESS.type]: () => false,
  [FETCH_SETTINGS_GET_SUCCESS.type]: (owner, { payload }) => !owner || owner === (payload as Settings).userRef,
};

export interface SliceOptions<State> {
  /** The name under which the store holds and keeps the slice. */
  name: string;
  initial: State;
  /** The actions that empty the slice; one that is named under `on` too then goes on from there. */
  resetBy?: { readonly type: string }[];
  /** Fields that a restart forgets. */
  transient?: (keyof State)[];
  /** Fields that are stored in another form than they are held in. */
  storeAs?: { [Field in keyof State]?: (value: State[Field]) => State[Field] };
  deviceOnly?: DeviceOnly<State>;
  on?: (on: OnAction<State>) => void;
}

/** One part of the store: its fields, what changes them, and what of them is kept on the device. */
export function defineSlice<State extends object>({
  name,
  initial,
  resetBy = [SETTINGS_USER_REF_RESET, STORE_PURGE],
  transient = [],
  storeAs = {},
  deviceOnly = {},
  on,
}: SliceOptions<State>): Slice<State> {
  const handlers = new Map<string, Handler<State>>();
  on?.((definitions, handle) => {
    for (const { type } of [definitions].flat()) handlers.set(type, handle as Handler<State>);
  });
  const emptyingTypes = new Set(resetBy.map(({ type }) => type));

  const getInitialState = (values: Partial<State> = {}): State => ({ ...initial, ...omitNullish(values) });

  const getStoredState = (state: State): Partial<State> => {
    const stored: Partial<State> = {};
    for (const field in state) {
      if (state[field] === undefined || transient.includes(field)) continue;
      stored[field] = storeAs[field]?.(state[field]) ?? state[field];
    }
    return stored;
  };

  const getWaiting = (state: State, action: StoreAction): Partial<State> => {
    const waiting: Partial<State> = {};
    const isWaiting = isKeptAfterAction[action.type];
    if (!isWaiting) return waiting;
    for (const field in deviceOnly) {
      const { owner = '' } = deviceOnly[field] ?? {};
      const records = itemsFilterReducer(state[field] as Record<string, unknown>[], (record) =>
        isWaiting(record[owner], action),
      );
      waiting[field] = records.length > 0 ? (records as never) : initial[field];
    }
    return waiting;
  };

  const reduce = (state: State = initial, action: StoreAction): State => {
    if (action.type === STORE_RESTORE.type)
      return getInitialState((action.payload as Record<string, Partial<State>> | undefined)?.[name]);
    const kept = applyChanges(emptyingTypes.has(action.type) ? initial : state, getWaiting(state, action));
    const changes = handlers.get(action.type)?.(kept, action as never);
    return changes ? applyChanges(kept, changes) : kept;
  };

  return Object.assign(reduce, { getInitialState, getStoredState, deviceOnly });
}

/** The state itself when no field changed. */
function applyChanges<State extends object>(state: State, changes: Partial<State>): State {
  for (const field in changes) if (changes[field] !== state[field]) return { ...state, ...changes };
  return state;
}

function omitNullish<State extends object>(values: Partial<State>): Partial<State> {
  return Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== undefined && value !== null),
  ) as Partial<State>;
}
