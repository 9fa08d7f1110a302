import { type ApiError, getErrorWithFields } from './apiError';
import { type ApiResponse, fetchApi } from './fetchApi';
import type { ApiRequest } from './requests';

export function send({ path, options }: ApiRequest): Promise<ApiResponse> {
  return fetchApi(path, options);
}

/** The error that a refusal describes. Whoever stands in front of the server may refuse too, without JSON. */
export function getRefusal({ json, status }: ApiResponse): ApiError {
  try {
    return getErrorWithFields({ ...json<object>(), status });
  } catch {
    return getErrorWithFields({ status });
  }
}

/** A call whose answer stays with the caller: the store is not told, not even that the session ended. */
export async function plainCall<Answer>(request: ApiRequest): Promise<Answer> {
  return (await sendPlain(request)).json();
}

/** A plain call that reads nothing from a success. */
export async function plainCallDone(request: ApiRequest): Promise<void> {
  await sendPlain(request);
}

async function sendPlain(request: ApiRequest): Promise<ApiResponse> {
  const response = await send(request);
  if (!response.ok) throw getRefusal(response);
  return response;
}
