import { type LatestResponse, useLatestResponse } from './useLatestResponse';
import { usePageRefetchKey } from './usePageRefetchKey';

/** Like `useLatestResponse`, but also refetches when the data of the page may be stale: see `usePageRefetchKey`. */
export function usePageResponse<Request, Result>(
  fetchResponse: (request: Request) => Promise<Result>,
  request: Request | undefined,
  isRefetchPaused = false,
): LatestResponse<Result> {
  const refetchKey = usePageRefetchKey(isRefetchPaused);
  return useLatestResponse(
    ({ sentRequest }: { sentRequest: Request }) => fetchResponse(sentRequest),
    request === undefined ? undefined : { sentRequest: request, renewals: refetchKey },
  );
}
