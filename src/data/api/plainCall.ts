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

/** What the server is being asked, by path. */
const questions = new Map<string, Question>();
/** An answer that takes longer may never come: whoever asks then is better off with a new request. */
const SHARED_FOR = 1000;

/**
 * Parts of the app that ask the same at the same time share one answer, unless something is sent meanwhile: that may
 * change it.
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

/** A call whose answer stays with the caller: the store only hears when the session has ended. */
export async function plainCall<Answer>(request: ApiRequest): Promise<Answer> {
  return readWhole(request, (await sendPlain(request, true)).json<Answer>());
}

/**
 * Servers may give any long list page by page. All of it is read, unless somebody reads it page by page. A token stands for
 * the order of a list that changes while it is read: see `searchCall`.
 */
export async function readWhole<Answer>(request: ApiRequest, answer: Answer): Promise<Answer> {
  const page = answer as (Answer & Paged & { searchToken?: string }) | null;
  if (!page?.searchQueryNext || request.isPage) return answer;
  const [path = '', filters] = request.path.split('?');
  return readOn(page, ({ searchQueryNext, searchToken }, offset) =>
    plainCall(getPage(path, searchToken ? `${filters}&${query({ offset, searchToken }).slice(1)}` : searchQueryNext!)),
  );
}

/** A plain call that reads nothing from a success. */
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
