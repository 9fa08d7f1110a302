import type { Middleware, Reducer } from 'redux';
import { defineAction, isCountingAction, type StoreAction } from './defineAction';

/**
 * Keeps what is known here from being undone by older news. An answer tells how things stood when it was asked for:
 * whatever changed since is laid over it, and so are the answers to later questions that came first, and every change that
 * the server has yet to accept.
 */

/** From here on the change shows, though the server has yet to accept it. */
export const OPTIMISTIC_UPDATE_START = defineAction<{ change: StoreAction }>('OPTIMISTIC_UPDATE_START');
/** From here on it shows only if it was accepted, and reached the store like any other. */
export const OPTIMISTIC_UPDATE_END = defineAction<{ change: StoreAction }>('OPTIMISTIC_UPDATE_END');

interface OptimisticUpdates<State> {
  /** Optimistic updates in flight, and the state without any optimistic updates. Undefined if there are none. */
  sent?: { changes: StoreAction[]; confirmed: State };
}

/**
 * Applies optimistic updates to the confirmed state after every action, so that a rollback only has to remove them.
 * `getUnsavedTexts` returns those that the confirmed state itself contains.
 */
export function reduceWithOptimisticUpdates<State extends object>(
  reduce: Reducer<State, StoreAction>,
  getUnsaved: (confirmed: State) => StoreAction[] = () => [],
) {
  return (
    state: (State & OptimisticUpdates<State>) | undefined,
    action: StoreAction,
  ): State & OptimisticUpdates<State> => {
    const before = state?.sent ?? { changes: [], confirmed: state };
    const confirmed = reduce(before.confirmed, action);
    const changes = updateSentChanges(before.changes, action);

    if (state && changes === before.changes && confirmed === before.confirmed) return state;
    const shown = [...changes, ...getUnsaved(confirmed)];
    if (shown.length === 0) return confirmed;
    return { ...shown.reduce(reduce, confirmed), sent: { changes, confirmed } };
  };
}

/** The state without optimistic updates. */
export const getConfirmed = <State extends object>(state: State & OptimisticUpdates<State>): State =>
  state.sent?.confirmed ?? state;

/** What the screens read: the records with all changes, whether the server has accepted them or not. */
export function getVisibleState<State extends object>(state: State): object {
  const { sent, ...shown } = state as OptimisticUpdates<State>;
  return shown;
}

function updateSentChanges(changes: StoreAction[], action: StoreAction): StoreAction[] {
  if (action.type === OPTIMISTIC_UPDATE_START.type) return [...changes, action.change as StoreAction];
  if (action.type === OPTIMISTIC_UPDATE_END.type) return changes.filter((change) => change !== action.change);
  return changes;
}

/** Something that the store has heard, or will hear once the server has answered. */
interface TrackedAction {
  action?: StoreAction;
}

/** Something that the server was asked. */
export interface TrackedRequest extends TrackedAction {
  /** What is newer than the answer: what has changed since, and what was asked since. */
  since: TrackedAction[];
}

/** Their answers are on their way. */
const requestsInFlight = new Set<TrackedRequest>();

function recordAction(news: TrackedAction) {
  for (const { since } of requestsInFlight) since.push(news);
}

export function trackRequest(): TrackedRequest {
  const question: TrackedRequest = { since: [] };
  recordAction(question);
  requestsInFlight.add(question);
  return question;
}

export const untrackRequest = (question: TrackedRequest) => requestsInFlight.delete(question);

export const getActionsSince = ({ since }: TrackedRequest): StoreAction[] =>
  since.flatMap(({ action }) => action ?? []);

/** Something was counted since: nobody can tell whether the answer counts it too. */
export const mayCountTwice = (question: TrackedRequest) => getActionsSince(question).some(isCountingAction);

/** Notes in which order things held, however late the answers come. */
export const responseOrderMiddleware: Middleware = () => (next) => (action) => {
  const { question } = action as StoreAction & { question?: TrackedRequest };
  if (question) question.action = action as StoreAction;
  else recordAction({ action: action as StoreAction });
  return next(action);
};
