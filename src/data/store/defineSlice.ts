import type { Settings } from '@/data/records/settings';
import { FETCH_ACCOUNT_LOGOUT_SUCCESS, FETCH_SETTINGS_GET_SUCCESS } from './actions/session';
import { FETCH_USER_DELETE_SUCCESS } from './actions/users';
import type { StoreAction } from './defineAction';
import { defineAction } from './defineAction';
import { filterItems } from './lists';

/** Restores the stored state. `payload` contains it by slice, or is undefined if there is none. */
export const STORE_RESTORE = defineAction<{ payload?: Record<string, object | undefined> }>('STORE_RESTORE');

/** The stored state was deleted from the device. */
export const STORE_PURGE = defineAction('STORE_PURGE');

/** The user has signed out, or another user has signed in. */
export const SETTINGS_USER_REF_RESET = defineAction('SETTINGS_USER_REF_RESET');

/** A guest has signed in. */
export const SETTINGS_USER_REF_LOGGED_IN = defineAction<{ userRef: string }>('SETTINGS_USER_REF_LOGGED_IN');

type Handler<State> = (state: State, action: never) => Partial<State> | undefined;

/** Registers a handler for one or more actions. It returns the changed fields. */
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
  /** Returns the part of the state to store on the device. */
  getStoredState: (state: State) => Partial<State>;
  deviceOnly: DeviceOnlyLists<State>;
}

/**
 * Lists whose records exist only on the device, such as drafts, with the names of the fields for their key and owner.
 */
type DeviceOnlyLists<State> = { [Field in keyof State]?: { key: string; owner: string } };

/**
 * Whether records that exist only on the device are kept after an action. After the session has expired, they are kept
 * for their owner. They are deleted when the user signs out, or another one signs in.
 */
const retentionChecksByActionType: Record<string, (owner: unknown, action: StoreAction) => boolean> = {
  [SETTINGS_USER_REF_RESET.type]: Boolean,
  [FETCH_ACCOUNT_LOGOUT_SUCCESS.type]: () => false,
  [FETCH_USER_DELETE_SUCCESS.type]: () => false,
  [FETCH_SETTINGS_GET_SUCCESS.type]: (owner, { payload }) => !owner || owner === (payload as Settings).userRef,
};

export interface SliceOptions<State> {
  /** Name of the slice in the store and in the device's storage. */
  name: string;
  initial: State;
  /** Actions that reset the slice. Handlers for the same actions run afterwards. */
  resetBy?: { readonly type: string }[];
  /** Fields that aren't stored on the device. */
  transient?: (keyof State)[];
  /** Converts fields before they are stored on the device. */
  storeAs?: { [Field in keyof State]?: (value: State[Field]) => State[Field] };
  deviceOnly?: DeviceOnlyLists<State>;
  on?: (on: OnAction<State>) => void;
}

/** Defines a part of the store: its initial state, how actions change it, and what is stored on the device. */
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
  const resettingTypes = new Set(resetBy.map(({ type }) => type));

  const getInitialState = (values: Partial<State> = {}): State => ({ ...initial, ...omitNullish(values) });

  const getStoredState = (state: State): Partial<State> => {
    const stored: Partial<State> = {};
    for (const field in state) {
      if (state[field] === undefined || transient.includes(field)) continue;
      stored[field] = storeAs[field]?.(state[field]) ?? state[field];
    }
    return stored;
  };

  const getKeptRecords = (state: State, action: StoreAction): Partial<State> => {
    const keptRecords: Partial<State> = {};
    const isKept = retentionChecksByActionType[action.type];
    if (!isKept) return keptRecords;
    for (const field in deviceOnly) {
      const { owner = '' } = deviceOnly[field] ?? {};
      const records = filterItems(state[field] as Record<string, unknown>[], (record) => isKept(record[owner], action));
      keptRecords[field] = records.length > 0 ? (records as never) : initial[field];
    }
    return keptRecords;
  };

  const reduce = (state: State = initial, action: StoreAction): State => {
    if (action.type === STORE_RESTORE.type)
      return getInitialState((action.payload as Record<string, Partial<State>> | undefined)?.[name]);
    const kept = applyChanges(resettingTypes.has(action.type) ? initial : state, getKeptRecords(state, action));
    const changes = handlers.get(action.type)?.(kept, action as never);
    return changes ? applyChanges(kept, changes) : kept;
  };

  return Object.assign(reduce, { getInitialState, getStoredState, deviceOnly });
}

/** Returns the same object if no field has changed. */
function applyChanges<State extends object>(state: State, changes: Partial<State>): State {
  for (const field in changes) if (changes[field] !== state[field]) return { ...state, ...changes };
  return state;
}

function omitNullish<State extends object>(values: Partial<State>): Partial<State> {
  return Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== undefined && value !== null),
  ) as Partial<State>;
}
