import { fetchJson } from '@/data/api/fetchJson';
import { postIdempotent } from '@/data/api/requests';
import type { VisitRequest } from '@/data/records/visitRequest';

/** Asks a member to receive somebody who stands at the reception. */
export async function fetchRequestCreate({
  visitRequest,
}: {
  visitRequest: Omit<VisitRequest, 'id' | 'createDate'>;
}): Promise<VisitRequest> {
  const answer = await fetchJson<{ visitRequest: VisitRequest }>(
    postIdempotent('/visits/v1.0/requests', { visitRequest }),
  );
  return answer.visitRequest;
}
