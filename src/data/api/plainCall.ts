import { getRefusal } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import { fetchChange, watchLeftIntentions } from './intentions';
import { query } from './path';
import { type Paged, readOn } from './readOn';
import { type ApiRequest, getPage } from './requests';
import { watchSession } from './session';

interface Question {
  time: number;
  answer: Promise<ApiResponse>;
}

/** In-flight GET requests by path, so that callers share them. */
const questions = new Map<string, Question>();
/** Requests older than this aren't shared, because they may have stalled. */
const SHARED_FOR = 1000;

/**
 * Sends a request. Simultaneous GET requests to the same path share a response, unless a mutation is sent in between.
 */
export function send(request: ApiRequest, isRead: boolean): Promise<ApiResponse> {
  const { path, options } = request;
  if (options) {
    questions.clear();
    return fetchChange(request, isRead).finally(() => questions.clear());
  }
  const open = questions.get(path);
  if (open && Date.now() - open.time < SHARED_FOR) return open.answer;

  const endSeen = watchLeftIntentions();
  const question = { time: Date.now(), answer: fetchApi(path) };
  questions.set(path, question);
  const close = () => questions.get(path) === question && questions.delete(path);
  question.answer
    .then((answer) => {
      close();
      if (answer.ok) endSeen(answer);
    })
    .catch(close);
  return question.answer;
}

/** Sends a request and returns the response without storing it. A 401 signs the user out. */
export async function plainCall<Answer>(request: ApiRequest): Promise<Answer> {
  return readWhole(request, (await sendPlain(request, true)).json<Answer>());
}

/**
 * Fetches the remaining pages of a paginated list, unless the request was made with `getPage`. Lists with a
 * `searchToken` are fetched by offset: see `searchCall`.
 */
export async function readWhole<Answer>(request: ApiRequest, answer: Answer): Promise<Answer> {
  const page = answer as (Answer & Paged & { searchToken?: string }) | null;
  if (!page?.searchQueryNext || request.isPage) return answer;
  const [path = '', filters] = request.path.split('?');
  return readOn(page, ({ searchQueryNext, searchToken }, offset) =>
    plainCall(getPage(path, searchToken ? `${filters}&${query({ offset, searchToken }).slice(1)}` : searchQueryNext!)),
  );
}

/** Like `plainCall`, but ignores the body of a successful response. */
export async function plainCallDone(request: ApiRequest): Promise<void> {
  await sendPlain(request, false);
}

async function sendPlain(request: ApiRequest, isRead: boolean): Promise<ApiResponse> {
  const session = watchSession();
  const response = await send(request, isRead);
  if (response.status === 401) session.end();
  if (!response.ok) throw getRefusal(response);
  return response;
}
