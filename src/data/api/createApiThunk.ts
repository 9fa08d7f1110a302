import { isDeepEqual } from '@/data/comparison/deepEqual';
import {
  getOptimisticState,
  hasNonIdempotentActionSince,
  OPTIMISTIC_UPDATE_END,
  OPTIMISTIC_UPDATE_START,
  trackRequest,
  untrackRequest,
} from '@/data/store/changes';
import type { AppDispatch } from '@/data/store/createStore';
import type { ResponseActionDefinition, StoreAction } from '@/data/store/defineAction';
import type { RootState } from '@/data/store/rootReducer';
import { createErrorFromResponse, getErrorUnauthorized, isNotFoundError, isOutcomeUnknown } from './apiError';
import type { ApiResponse } from './fetchApi';
import { fetchRemainingPages, sendDeduplicatedRequest } from './fetchJson';
import { refetchAfterLostResponse } from './refetchAfterLostResponse';
import type { ApiRequest } from './requests';
import { runSequentially } from './runSequentially';
import { captureSession, SignedOutError } from './session';

interface ThunkOptions<Args> {
  request: (args: Args) => ApiRequest;
  /** Actions to dispatch for an error response, by its `type` or status. Most remove a record that no longer exists. */
  onErrorResponse?: Record<string, (args: Args) => StoreAction>;
  /** Whether guests can use the call. A 401 then doesn't end the session. */
  isPublic?: boolean;
}

/** A function that creates a thunk: `dispatch(call(args))` sends the request. */
export type ThunkCreator<Args, Result> = (
  args: Args,
) => (dispatch: AppDispatch, getState: () => RootState) => Promise<Result>;

type Success<Payload, Meta> = ReturnType<ResponseActionDefinition<Payload, Meta>>;

/**
 * Creates a call that dispatches its response as a `success` action, and resolves to that action. For an error
 * response, it dispatches the action in `onErrorResponse`, if any, and throws an `ApiError`.
 */
export function createApiThunk<
  Payload extends object,
  Meta,
  Args = void,
  Result = Payload,
  Taken extends Payload | undefined = Payload,
>(
  call: ThunkOptions<Args> & {
    success: ResponseActionDefinition<Payload, Meta>;
    /** Converts the response into the payload of the action. Nothing is dispatched if it returns undefined. */
    payload?: (response: Result, args: Args) => Taken | Promise<Taken>;
  } & ([Meta] extends [undefined] ? { meta?: undefined } : { meta: (args: Args) => Meta }),
): ThunkCreator<Args, undefined extends Taken ? Success<Payload, Meta> | undefined : Success<Payload, Meta>> {
  const run: ReturnType<typeof createApiThunk<Payload, Meta, Args, Result, Taken>> =
    (args) => async (dispatch, getState) => {
      const request = call.request(args);
      const trackedRequest = request.options ? undefined : trackRequest();
      const session = captureSession({ dispatch, getState });
      try {
        const response = await fetchRemainingPages(
          request,
          (await sendThunkRequest(call, args, dispatch, getState, true)).json<Result>(),
        );
        const payload = call.payload ? await call.payload(response, args) : response;
        if (session.hasEnded()) throw new SignedOutError();
        if (trackedRequest && hasNonIdempotentActionSince(trackedRequest)) return await dispatch(run(args));
        if (payload === undefined) return undefined as never;
        const fields = { payload, ...(call.meta && { meta: call.meta(args) }) };
        return dispatch({ ...call.success(fields as never), trackedRequest } as StoreAction) as never;
      } finally {
        if (trackedRequest) untrackRequest(trackedRequest);
      }
    };
  return run;
}

interface VoidThunkOptions<Args, Action> extends ThunkOptions<Args> {
  success: (args: Args) => Action;
}

/** Like `createApiThunk`, but ignores the response body. Nothing is dispatched if `success` returns undefined. */
export function createVoidApiThunk<Action extends StoreAction | undefined, Args = void>(
  call: VoidThunkOptions<Args, Action>,
): ThunkCreator<Args, Action> {
  return (args) => async (dispatch, getState) => {
    const dispatchSuccess = () => {
      const action = call.success(args);
      return action ? dispatch(action) : action;
    };
    await sendThunkRequest(call, args, dispatch, getState, false).catch((error) => {
      // Another user has already deleted the record, so remove it from the store, too.
      if (isNotFoundError(error) && !call.onErrorResponse && call.request(args).options?.method === 'DELETE')
        dispatchSuccess();
      throw error;
    });
    return dispatchSuccess();
  };
}

/** Like `createVoidApiThunk`, with an optimistic update: see `withOptimisticUpdate`. */
export const createOptimisticThunk = <Action extends StoreAction, Args>(
  call: VoidThunkOptions<Args, Action>,
  refetch: ThunkCreator<NoInfer<Args>, unknown>,
) => withOptimisticUpdate(call.success, createVoidApiThunk(call), refetch);

/**
 * Adds an optimistic update to a call, and rolls it back if the call fails. The action must be idempotent, because
 * reducers can get it twice. If the response gets lost, `refetch` finds out whether the call has succeeded. Calls with
 * the same arguments run one after the other, so that the last change also wins on the server: "Unpin" after "Pin", for
 * example.
 */
export function withOptimisticUpdate<Args>(
  getChange: (args: Args, shown: RootState) => StoreAction,
  call: ThunkCreator<Args, unknown>,
  refetch: ThunkCreator<NoInfer<Args>, unknown>,
): ThunkCreator<Args, void> {
  return (args) => async (dispatch, getState) => {
    const change = getChange(args, getState());
    const endUpdate = () => dispatch(OPTIMISTIC_UPDATE_END({ change }));
    let isRefetched = false;
    const run = () =>
      dispatch(call(args)).catch(async (error) => {
        isRefetched = isOutcomeUnknown(error) && (await refetchAfterLostResponse(() => dispatch(refetch(args))));
        throw error;
      });
    dispatch(OPTIMISTIC_UPDATE_START({ change }));
    try {
      await runSequentially(JSON.stringify(args), run);
      endUpdate();
    } catch (error) {
      const shown = getOptimisticState(getState());
      endUpdate();
      // If the rollback changes nothing, the refetched record already contains the change: the call has succeeded.
      if (!isRefetched || !isDeepEqual(shown, getOptimisticState(getState()))) throw error;
    }
  };
}

async function sendThunkRequest<Args>(
  { request, onErrorResponse, isPublic }: ThunkOptions<Args>,
  args: Args,
  dispatch: AppDispatch,
  getState: () => RootState,
  needsBody: boolean,
): Promise<ApiResponse> {
  const session = captureSession({ dispatch, getState });
  const response = await sendDeduplicatedRequest(request(args), needsBody);
  if (session.hasEnded()) throw new SignedOutError();
  if (response.ok) return response;
  if (response.status === 401 && !isPublic) {
    session.end();
    throw getErrorUnauthorized();
  }
  const error = createErrorFromResponse(response);
  const getAction = onErrorResponse?.[error.type ?? ''] ?? onErrorResponse?.[response.status];
  if (getAction) dispatch(getAction(args));
  throw error;
}
