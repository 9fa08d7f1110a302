import type { Middleware, Reducer } from 'redux';
import { defineAction, isNonIdempotentAction, type StoreAction } from './defineAction';

/**
 * Merges responses into the store in the right order. A response contains the server's data from when the request was
 * sent. So newer changes, responses to newer requests, and optimistic updates are applied again on top of it.
 */

/** Shows a change before the server has confirmed it. */
export const OPTIMISTIC_UPDATE_START = defineAction<{ change: StoreAction }>('OPTIMISTIC_UPDATE_START');
/** Removes the optimistic update. If the request has succeeded, the store already contains its result. */
export const OPTIMISTIC_UPDATE_END = defineAction<{ change: StoreAction }>('OPTIMISTIC_UPDATE_END');

interface OptimisticUpdates<State> {
  /** Optimistic updates in flight, and the state without any optimistic updates. Undefined if there are none. */
  pending?: { changes: StoreAction[]; confirmed: State };
}

/**
 * Applies optimistic updates to the confirmed state after every action, so that a rollback only has to remove them.
 * `getUnsaved` returns those that depend on the confirmed state, such as unsaved fields.
 */
export function reduceWithOptimisticUpdates<State extends object>(
  reduce: Reducer<State, StoreAction>,
  getUnsaved: (confirmed: State) => StoreAction[] = () => [],
) {
  return (
    state: (State & OptimisticUpdates<State>) | undefined,
    action: StoreAction,
  ): State & OptimisticUpdates<State> => {
    const before = state?.pending ?? { changes: [], confirmed: state };
    const confirmed = reduce(before.confirmed, action);
    const changes = updatePendingChanges(before.changes, action);

    if (state && changes === before.changes && confirmed === before.confirmed) return state;
    const shown = [...changes, ...getUnsaved(confirmed)];
    if (shown.length === 0) return confirmed;
    return { ...shown.reduce(reduce, confirmed), pending: { changes, confirmed } };
  };
}

/** Returns the state without optimistic updates. */
export const getConfirmedState = <State extends object>(state: State & OptimisticUpdates<State>): State =>
  state.pending?.confirmed ?? state;

/** Returns the state as the screens show it, with optimistic updates. */
export function getOptimisticState<State extends object>(state: State): object {
  const { pending, ...shown } = state as OptimisticUpdates<State>;
  return shown;
}

function updatePendingChanges(changes: StoreAction[], action: StoreAction): StoreAction[] {
  if (action.type === OPTIMISTIC_UPDATE_START.type) return [...changes, action.change as StoreAction];
  if (action.type === OPTIMISTIC_UPDATE_END.type) return changes.filter((change) => change !== action.change);
  return changes;
}

/** An action, or a request whose response will be an action. */
interface TrackedAction {
  action?: StoreAction;
}

/** A GET request whose response has to be merged with newer changes. */
export interface TrackedRequest extends TrackedAction {
  /** Actions and requests that are newer than this request. */
  since: TrackedAction[];
}

const requestsInFlight = new Set<TrackedRequest>();

function recordAction(entry: TrackedAction) {
  for (const { since } of requestsInFlight) since.push(entry);
}

export function trackRequest(): TrackedRequest {
  const trackedRequest: TrackedRequest = { since: [] };
  recordAction(trackedRequest);
  requestsInFlight.add(trackedRequest);
  return trackedRequest;
}

export const untrackRequest = (trackedRequest: TrackedRequest) => requestsInFlight.delete(trackedRequest);

export const getActionsSince = ({ since }: TrackedRequest): StoreAction[] =>
  since.flatMap(({ action }) => action ?? []);

/** Whether a counter has changed since the request was sent. The response may already include that change. */
export const hasNonIdempotentActionSince = (trackedRequest: TrackedRequest) =>
  getActionsSince(trackedRequest).some(isNonIdempotentAction);

/** Records the order of actions and responses for `getActionsSince`. */
export const responseOrderMiddleware: Middleware = () => (next) => (action) => {
  const { trackedRequest } = action as StoreAction & { trackedRequest?: TrackedRequest };
  if (trackedRequest) trackedRequest.action = action as StoreAction;
  else recordAction({ action: action as StoreAction });
  return next(action);
};
