import { FETCH_FAILURE_UNAUTHORIZED } from '@/data/store/actions/session';
import type { AppDispatch } from '@/data/store/createStore';
import type { AnswerDefinition, StoreAction } from '@/data/store/defineAction';
import type { RootState } from '@/data/store/rootReducer';
import { getErrorUnauthorized } from './apiError';
import { getAnswerWithEdits } from './patches';
import { getRefusal, send } from './plainCall';
import type { ApiRequest } from './requests';
import { SilentError } from './silentError';

/** Whoever asked is no longer signed in: the answer is for nobody. */
export class UserGoneError extends SilentError {}

interface Call<Args> {
  request: (args: Args) => ApiRequest;
  /** What the store hears, by the code of the refusal: mostly that a record is gone. */
  refused?: Record<string, (args: Args) => StoreAction>;
  /** The call also serves people who are not signed in: a 401 is a refusal like any other. */
  isOpen?: boolean;
}

/** What a store call gives for its arguments; the store runs it. */
export type StoreCall<Args, Result> = (
  args: Args,
) => (dispatch: AppDispatch, getState: () => RootState) => Promise<Result>;

type Success<Payload, Meta> = ReturnType<AnswerDefinition<Payload, Meta>>;

/**
 * A call whose answer the store takes. Dispatch it and await the success action;
 * a refusal is raised after the store has heard what it needs to.
 */
export function storeCall<
  Payload extends object,
  Meta,
  Args = void,
  Answer = Payload,
  Taken extends Payload | undefined = Payload,
>(
  call: Call<Args> & {
    success: AnswerDefinition<Payload, Meta>;
    /** Turns the answer into what the store takes; when that is nothing, nothing is dispatched. */
    payload?: (answer: Answer, args: Args) => Taken;
    /** A record, or a list, that can be edited here while the answer is on its way; the edits outlive the answer. */
    keepEdits?: { member: keyof Payload; stored: (state: RootState, args: Args) => object | undefined };
  } & ([Meta] extends [undefined] ? { meta?: undefined } : { meta: (args: Args) => Meta }),
): StoreCall<Args, undefined extends Taken ? Success<Payload, Meta> | undefined : Success<Payload, Meta>> {
  return (args) => async (dispatch, getState) => {
    const before = call.keepEdits?.stored(getState(), args);
    const answer: Answer = await ask(call, args, dispatch, getState, (response) => response.json());

    let payload: Payload | undefined = call.payload ? call.payload(answer, args) : (answer as unknown as Payload);
    if (payload === undefined) return undefined as never;
    if (call.keepEdits) {
      const { member, stored } = call.keepEdits;
      const received = payload[member] as object | undefined;
      payload = { ...payload, [member]: getAnswerWithEdits(before, stored(getState(), args), received) };
    }
    const fields = { payload, ...(call.meta && { meta: call.meta(args) }) };
    return dispatch(call.success(fields as never) as StoreAction) as never;
  };
}

/** A call that the store hears of, and whose answer says nothing more: it is not read. */
export function storeCallDone<Action extends StoreAction, Args = void>(
  call: Call<Args> & { success: (args: Args) => Action },
): StoreCall<Args, Action> {
  return (args) => async (dispatch, getState) => {
    await ask(call, args, dispatch, getState, async () => undefined);
    return dispatch(call.success(args));
  };
}

async function ask<Args, Answer>(
  { request, refused, isOpen }: Call<Args>,
  args: Args,
  dispatch: AppDispatch,
  getState: () => RootState,
  read: (response: Response) => Promise<Answer>,
): Promise<Answer> {
  const getUserRef = () => getState().settingsReducers.settings.userRef;
  const asker = getUserRef();
  const checkAsker = () => {
    if (asker && getUserRef() !== asker) throw new UserGoneError();
  };

  const response = await send(request(args));
  checkAsker();
  if (response.status === 401 && !isOpen) {
    // A question from before a sign-in must not sign out who came since.
    if (getUserRef() === asker) dispatch(FETCH_FAILURE_UNAUTHORIZED());
    throw getErrorUnauthorized();
  }
  if (response.ok) {
    const answer = await read(response);
    checkAsker();
    return answer;
  }
  const refusal = await getRefusal(response);
  checkAsker();
  const tellStore = refusal.type ? refused?.[refusal.type] : undefined;
  if (tellStore) dispatch(tellStore(args));
  throw refusal;
}
