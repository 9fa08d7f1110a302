import type { Middleware, Reducer } from 'redux';
import { defineAction, isCounted, type StoreAction } from './defineAction';

/**
 * Keeps what is known here from being undone by older news. An answer tells how things stood when it was asked for:
 * whatever changed since is laid over it, and so are the answers to later questions that came first, and every change that
 * the server has yet to accept.
 */

/** From here on the change shows, though the server has yet to accept it. */
export const CHANGE_SENT = defineAction<{ change: StoreAction }>('CHANGE_SENT');
/** From here on it shows only if it was accepted, and reached the store like any other. */
export const CHANGE_ANSWERED = defineAction<{ change: StoreAction }>('CHANGE_ANSWERED');

interface SentChanges<State> {
  /** Optimistic updates in flight, and the state without any optimistic updates. Undefined if there are none. */
  sent?: { changes: StoreAction[]; confirmed: State };
}

/**
 * Applies optimistic updates to the confirmed state after every action, so that a rollback only has to remove them.
 * `getUnsaved` returns those that the confirmed state itself contains.
 */
export function withSentChanges<State extends object>(
  reduce: Reducer<State, StoreAction>,
  getUnsaved: (confirmed: State) => StoreAction[] = () => [],
) {
  return (state: (State & SentChanges<State>) | undefined, action: StoreAction): State & SentChanges<State> => {
    const before = state?.sent ?? { changes: [], confirmed: state };
    const confirmed = reduce(before.confirmed, action);
    const changes = getSentChanges(before.changes, action);

    if (state && changes === before.changes && confirmed === before.confirmed) return state;
    const shown = [...changes, ...getUnsaved(confirmed)];
    if (shown.length === 0) return confirmed;
    return { ...shown.reduce(reduce, confirmed), sent: { changes, confirmed } };
  };
}

/** The state without optimistic updates. */
export const getConfirmed = <State extends object>(state: State & SentChanges<State>): State =>
  state.sent?.confirmed ?? state;

/** What the screens read: the records with all changes, whether the server has accepted them or not. */
export function getShown<State extends object>(state: State): object {
  const { sent, ...shown } = state as SentChanges<State>;
  return shown;
}

function getSentChanges(changes: StoreAction[], action: StoreAction): StoreAction[] {
  if (action.type === CHANGE_SENT.type) return [...changes, action.change as StoreAction];
  if (action.type === CHANGE_ANSWERED.type) return changes.filter((change) => change !== action.change);
  return changes;
}

/** Something that the store has heard, or will hear once the server has answered. */
interface News {
  action?: StoreAction;
}

/** Something that the server was asked. */
export interface Question extends News {
  /** What is newer than the answer: what has changed since, and what was asked since. */
  since: News[];
}

/** Their answers are on their way. */
const openQuestions = new Set<Question>();

function note(news: News) {
  for (const { since } of openQuestions) since.push(news);
}

export function openQuestion(): Question {
  const question: Question = { since: [] };
  note(question);
  openQuestions.add(question);
  return question;
}

export const closeQuestion = (question: Question) => openQuestions.delete(question);

export const getNewer = ({ since }: Question): StoreAction[] => since.flatMap(({ action }) => action ?? []);

/** Something was counted since: nobody can tell whether the answer counts it too. */
export const isDoubtful = (question: Question) => getNewer(question).some(isCounted);

/** Notes in which order things held, however late the answers come. */
export const answersInOrder: Middleware = () => (next) => (action) => {
  const { question } = action as StoreAction & { question?: Question };
  if (question) question.action = action as StoreAction;
  else note({ action: action as StoreAction });
  return next(action);
};
