import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { fetchJson } from '@/data/api/fetchJson';
import { createListSearch, type OneTimeRequest } from '@/data/api/findCreatedRecord';
import { path } from '@/data/api/path';
import { get, postIdempotent } from '@/data/api/requests';
import { isConsistentWith } from '@/data/comparison/equivalence';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';

interface ApplyForBenefitArgs {
  benefitId: string;
  userBenefitApplication: Pick<BenefitApplication, 'comment' | 'organizationRef'>;
  unconfirmedRequest: UnconfirmedRequest;
}

export const fetchBenefitApply = createVoidApiThunk({
  request: ({ benefitId, unconfirmedRequest, userBenefitApplication }: ApplyForBenefitArgs) =>
    postIdempotent(path`/benefits/v1.0/${benefitId}/apply`, { userBenefitApplication }, unconfirmedRequest),
  success: () => undefined,
});

export const fetchBenefitApplicationGet = async ({ applicationId }: { applicationId: string }) =>
  (await fetchJson<{ benefitApplication: BenefitApplication }>(get(path`/benefits/v1.0/applications/${applicationId}`)))
    .benefitApplication;

export const fetchBenefitApplicationsByUserGet = async ({ benefitId, userId }: { benefitId: string; userId: string }) =>
  (
    await fetchJson<{ benefitApplications: BenefitApplication[] }>(
      get(path`/benefits/v1.0/${benefitId}/applications/${userId}`),
    )
  ).benefitApplications;

export interface RequestedApplication {
  benefitRef: string;
  comment: string;
}

export const createApplicationRequestDefinition = ({
  id,
  title,
}: Benefit): OneTimeRequest<RequestedApplication, object> => ({
  subject: `/benefits/${id}`,
  find: findApplication,
  describe: () => title,
});

/** Finds the application that a request without a response has created. */
export const findApplication = createListSearch<RequestedApplication, BenefitApplication>(
  ({ benefitRef: benefitId }, { userRef: userId = '' }) =>
    () =>
      fetchBenefitApplicationsByUserGet({ benefitId, userId }),
  ({ comment }, sent) => isConsistentWith(comment, sent.comment),
);
