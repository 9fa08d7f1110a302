import { createErrorFromResponse } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import { fetchNextPages, type Paginated } from './fetchNextPages';
import { query } from './path';
import { type ApiRequest, getSinglePage } from './requests';
import { captureSession } from './session';
import { sendMutation, trackVisibleOutcomes } from './unconfirmedRequests';

interface SharedRequest {
  time: number;
  response: Promise<ApiResponse>;
}

/** In-flight GET requests by path, so that callers share them. */
const sharedRequests = new Map<string, SharedRequest>();
/** Requests older than this aren't shared, because they may have stalled. */
const SHARING_DURATION = 1000;

/**
 * Sends a request. Simultaneous GET requests to the same path share a response, unless a mutation is sent in between.
 */
export function sendDeduplicatedRequest(request: ApiRequest, needsBody: boolean): Promise<ApiResponse> {
  const { path, options } = request;
  if (options) {
    sharedRequests.clear();
    return sendMutation(request, needsBody).finally(() => sharedRequests.clear());
  }
  const open = sharedRequests.get(path);
  if (open && Date.now() - open.time < SHARING_DURATION) return open.response;

  const endSeen = trackVisibleOutcomes();
  const shared = { time: Date.now(), response: fetchApi(path) };
  sharedRequests.set(path, shared);
  const close = () => sharedRequests.get(path) === shared && sharedRequests.delete(path);
  shared.response
    .then((response) => {
      close();
      if (response.ok) endSeen(response);
    })
    .catch(close);
  return shared.response;
}

/** Sends a request and returns the response without storing it. A 401 signs the user out. */
export async function fetchJson<Result>(request: ApiRequest): Promise<Result> {
  return fetchRemainingPages(request, (await sendOrThrow(request, true)).json<Result>());
}

/**
 * Fetches the remaining pages of a paginated list, unless the request was made with `getSinglePage`. Lists with a
 * `searchToken` are fetched by offset: see `createSnapshotPageThunk`.
 */
export async function fetchRemainingPages<Result>(request: ApiRequest, response: Result): Promise<Result> {
  const page = response as (Result & Paginated & { searchToken?: string }) | null;
  if (!page?.searchQueryNext || request.isSinglePage) return response;
  const [path = '', filters] = request.path.split('?');
  return fetchNextPages(page, ({ searchQueryNext, searchToken }, offset) =>
    fetchJson(
      getSinglePage(path, searchToken ? `${filters}&${query({ offset, searchToken }).slice(1)}` : searchQueryNext!),
    ),
  );
}

/** Like `fetchJson`, but ignores the body of a successful response. */
export async function sendRequest(request: ApiRequest): Promise<void> {
  await sendOrThrow(request, false);
}

async function sendOrThrow(request: ApiRequest, isRead: boolean): Promise<ApiResponse> {
  const session = captureSession();
  const response = await sendDeduplicatedRequest(request, isRead);
  if (response.status === 401) session.end();
  if (!response.ok) throw createErrorFromResponse(response);
  return response;
}
