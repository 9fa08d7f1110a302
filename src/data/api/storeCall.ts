import { isDeepEqual } from '@/data/helpers/deepEqual';
import { CHANGE_ANSWERED, CHANGE_SENT, closeQuestion, getShown, isDoubtful, openQuestion } from '@/data/store/changes';
import type { AppDispatch } from '@/data/store/createStore';
import type { AnswerDefinition, StoreAction } from '@/data/store/defineAction';
import type { RootState } from '@/data/store/rootReducer';
import { getErrorUnauthorized, getRefusal, isAnswerLost, isGone } from './apiError';
import { askAfterLoss } from './askAfterLoss';
import type { ApiResponse } from './fetchApi';
import { readWhole, send } from './plainCall';
import type { ApiRequest } from './requests';
import { UserGoneError, watchSession } from './session';

interface Call<Args> {
  request: (args: Args) => ApiRequest;
  /** Actions to dispatch for an error response, by its `type` or status. Most remove a record that no longer exists. */
  refused?: Record<string, (args: Args) => StoreAction>;
  /** Whether guests can use the call. A 401 then doesn't end the session. */
  isOpen?: boolean;
}

/** A function that creates a thunk: `dispatch(call(args))` sends the request. */
export type StoreCall<Args, Result> = (
  args: Args,
) => (dispatch: AppDispatch, getState: () => RootState) => Promise<Result>;

type Success<Payload, Meta> = ReturnType<AnswerDefinition<Payload, Meta>>;

/**
 * Creates a call that dispatches its response as a `success` action, and resolves to that action. For an error
 * response, it dispatches the action in `refused`, if any, and throws an `ApiError`.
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
    /** Converts the response into the payload of the action. Nothing is dispatched if it returns undefined. */
    payload?: (answer: Answer, args: Args) => Taken | Promise<Taken>;
  } & ([Meta] extends [undefined] ? { meta?: undefined } : { meta: (args: Args) => Meta }),
): StoreCall<Args, undefined extends Taken ? Success<Payload, Meta> | undefined : Success<Payload, Meta>> {
  const run: ReturnType<typeof storeCall<Payload, Meta, Args, Answer, Taken>> =
    (args) => async (dispatch, getState) => {
      const request = call.request(args);
      const question = request.options ? undefined : openQuestion();
      const session = watchSession({ dispatch, getState });
      try {
        const answer = await readWhole(request, (await ask(call, args, dispatch, getState, true)).json<Answer>());
        const payload = call.payload ? await call.payload(answer, args) : answer;
        if (session.isAskerGone()) throw new UserGoneError();
        if (question && isDoubtful(question)) return await dispatch(run(args));
        if (payload === undefined) return undefined as never;
        const fields = { payload, ...(call.meta && { meta: call.meta(args) }) };
        return dispatch({ ...call.success(fields as never), question } as StoreAction) as never;
      } finally {
        if (question) closeQuestion(question);
      }
    };
  return run;
}

interface DoneCall<Args, Action> extends Call<Args> {
  success: (args: Args) => Action;
}

/** Like `storeCall`, but ignores the response body. Nothing is dispatched if `success` returns undefined. */
export function storeCallDone<Action extends StoreAction | undefined, Args = void>(
  call: DoneCall<Args, Action>,
): StoreCall<Args, Action> {
  return (args) => async (dispatch, getState) => {
    const tellStore = () => {
      const action = call.success(args);
      return action ? dispatch(action) : action;
    };
    await ask(call, args, dispatch, getState, false).catch((error) => {
      // Another user has already deleted the record, so remove it from the store, too.
      if (isGone(error) && !call.refused && call.request(args).options?.method === 'DELETE') tellStore();
      throw error;
    });
    return tellStore();
  };
}

/** Like `storeCallDone`, with an optimistic update: see `showAtOnce`. */
export const storeCallOptimistic = <Action extends StoreAction, Args>(
  call: DoneCall<Args, Action>,
  ask: StoreCall<NoInfer<Args>, unknown>,
) => showAtOnce(call.success, storeCallDone(call), ask);

/**
 * Adds an optimistic update to a call, and rolls it back if the call fails. The action must be idempotent, because
 * reducers can get it twice. If the response gets lost, `ask` refetches the record. Calls run one after the other, so
 * that the last change also wins on the server.
 */
export function showAtOnce<Args>(
  getChange: (args: Args, shown: RootState) => StoreAction,
  call: StoreCall<Args, unknown>,
  ask: StoreCall<NoInfer<Args>, unknown>,
): StoreCall<Args, void> {
  let latest: Promise<unknown> = Promise.resolve();

  return (args) => async (dispatch, getState) => {
    const change = getChange(args, getState());
    const session = watchSession({ dispatch, getState });
    const run = async () => {
      if (session.isAskerGone()) throw new UserGoneError();
      return dispatch(call(args));
    };
    dispatch(CHANGE_SENT({ change }));
    const running = latest.then(run, run);
    latest = running;
    const takeBack = () => dispatch(CHANGE_ANSWERED({ change }));
    try {
      await running;
      takeBack();
    } catch (error) {
      const isKnown = isAnswerLost(error) && (await askAfterLoss(() => dispatch(ask(args))));
      const shown = getShown(getState());
      takeBack();
      // If the rollback changes nothing, the refetched record already contains the change: the call has succeeded.
      if (!isKnown || !isDeepEqual(shown, getShown(getState()))) throw error;
    }
  };
}

async function ask<Args>(
  { request, refused, isOpen }: Call<Args>,
  args: Args,
  dispatch: AppDispatch,
  getState: () => RootState,
  isRead: boolean,
): Promise<ApiResponse> {
  const session = watchSession({ dispatch, getState });
  const response = await send(request(args), isRead);
  if (session.isAskerGone()) throw new UserGoneError();
  if (response.ok) return response;
  if (response.status === 401 && !isOpen) {
    session.end();
    throw getErrorUnauthorized();
  }
  const refusal = getRefusal(response);
  const tellStore = refused?.[refusal.type ?? ''] ?? refused?.[response.status];
  if (tellStore) dispatch(tellStore(args));
  throw refusal;
}
