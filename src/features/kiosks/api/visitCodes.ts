import { plainCall } from '@/data/api/plainCall';
import { postOnce } from '@/data/api/requests';
import type { Visit } from '@/data/records/visit';

/** What a visitor types at the reception. */
export interface VisitCode {
  code: string;
  organizationId: string;
}

const sendCode =
  (path: string) =>
  async ({ code, organizationId }: VisitCode): Promise<Visit> => {
    const { visit } = await plainCall<{ visit: Visit }>(postOnce(path, { code, organizationRef: organizationId }));
    return visit;
  };

export const fetchVisitCheckIn = sendCode('/visits/v1.0/checkin');
export const fetchVisitCheckOut = sendCode('/visits/v1.0/checkout');
