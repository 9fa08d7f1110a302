import { fetchJson } from '@/data/api/fetchJson';
import { postIdempotent } from '@/data/api/requests';
import type { Visit } from '@/data/records/visit';

/** Code that a visitor enters at the reception to check in or out. */
export interface VisitCode {
  code: string;
  organizationId: string;
}

const createVisitCodeRequest =
  (path: string) =>
  async ({ code, organizationId }: VisitCode): Promise<Visit> => {
    const { visit } = await fetchJson<{ visit: Visit }>(
      postIdempotent(path, { code, organizationRef: organizationId }),
    );
    return visit;
  };

export const fetchVisitCheckIn = createVisitCodeRequest('/visits/v1.0/checkin');
export const fetchVisitCheckOut = createVisitCodeRequest('/visits/v1.0/checkout');
