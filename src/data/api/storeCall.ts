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
import { watchSession } from './session';
import { SilentError } from './silentError';

/** Whoever asked is no longer signed in: the answer is for nobody. */
export class UserGoneError extends SilentError {}

interface Call<Args> {
  request: (args: Args) => ApiRequest;
  /** What the store hears, by the code of the refusal, or else by its status: mostly that a record is gone. */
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

/** A call whose answer says nothing more: it is not read. The store hears of it, if anything there changes. */
export function storeCallDone<Action extends StoreAction | undefined, Args = void>(
  call: DoneCall<Args, Action>,
): StoreCall<Args, Action> {
  return (args) => async (dispatch, getState) => {
    const tellStore = () => {
      const action = call.success(args);
      return action ? dispatch(action) : action;
    };
    await ask(call, args, dispatch, getState, false).catch((error) => {
      // Somebody else has deleted it already.
      if (isGone(error) && !call.refused && call.request(args).options?.method === 'DELETE') tellStore();
      throw error;
    });
    return tellStore();
  };
}

/** A call whose success is taken for granted: see `showAtOnce`. */
export const storeCallOptimistic = <Action extends StoreAction, Args>(
  call: DoneCall<Args, Action>,
  ask: StoreCall<NoInfer<Args>, unknown>,
) => showAtOnce(call.success, storeCallDone(call), ask);

/**
 * Shows at once what a call will change, and takes it back when the call fails. The change may be heard of twice. Where
 * the answer got lost, `ask` fetches what the server has made of it. Such calls wait for one another, so that the server
 * too ends up with what was changed last.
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
      // What shows the same without the change is what the server has by now.
      if (!isKnown || !isDeepEqual(shown, getShown(getState()))) throw error;
    }
  };
}

/** The answer of a server that agreed. Of a refusal the store hears what it needs to. */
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
