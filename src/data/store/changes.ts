import type { Middleware, Reducer } from 'redux';
import { defineAction, isCounted, type StoreAction } from './defineAction';

/**
 * Keeps what changed here from being undone by older news. An answer tells how things stood when it was asked for:
 * whatever changed since is laid over it, and so is every change that the server has yet to accept.
 */

/** From here on the change shows, though the server has yet to accept it. */
export const CHANGE_SENT = defineAction<{ change: StoreAction }>('CHANGE_SENT');
/** From here on it shows only if it was accepted, and reached the store like any other. */
export const CHANGE_ANSWERED = defineAction<{ change: StoreAction }>('CHANGE_ANSWERED');

interface SentChanges<State> {
  /** Present while there are some: the changes on their way, and the state without them. */
  sent?: { changes: StoreAction[]; confirmed: State };
}

/** Lays the changes that are on their way over the confirmed state, time and again: so none needs an undo. */
export function withSentChanges<State extends object>(reduce: Reducer<State, StoreAction>) {
  return (state: (State & SentChanges<State>) | undefined, action: StoreAction): State & SentChanges<State> => {
    const before = state?.sent ?? { changes: [], confirmed: state };
    const confirmed = reduce(before.confirmed, action);
    const changes = getSentChanges(before.changes, action);

    if (changes.length === 0) return confirmed;
    if (changes === before.changes && confirmed === before.confirmed) return state!;
    return { ...changes.reduce(reduce, confirmed), sent: { changes, confirmed } };
  };
}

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

/** Something that the server was asked, as long as the answer is on its way. */
export interface Question {
  path: string;
  /** What the store has heard since, other than answers. */
  changes: StoreAction[];
  /** The same was asked again, and that answer came first. */
  isOvertaken: boolean;
}

/** In the order in which they were asked. */
const openQuestions = new Set<Question>();

export function openQuestion(path: string): Question {
  const question: Question = { path, changes: [], isOvertaken: false };
  openQuestions.add(question);
  return question;
}

export const closeQuestion = (question: Question) => openQuestions.delete(question);

/** Something was counted since: nobody can tell whether the answer counts it too. */
export const isDoubtful = (question: Question) => question.changes.some(isCounted);

/** Notes for every open question what changes, and drops the answers that were overtaken. */
export const answersInOrder: Middleware = () => (next) => (action) => {
  const { question } = action as StoreAction & { question?: Question };
  if (question?.isOvertaken) return action;
  for (const open of openQuestions) {
    if (open === question) break;
    if (!question) open.changes.push(action as StoreAction);
    else if (open.path === question.path) open.isOvertaken = true;
  }
  return next(action);
};
