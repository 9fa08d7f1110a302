import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get, post } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import type { BenefitApplication } from '@/data/records/benefitApplication';

interface Application {
  benefitId: string;
  userBenefitApplication: Pick<BenefitApplication, 'comment' | 'organizationRef'>;
}

export const fetchBenefitApply = storeCallDone({
  request: ({ benefitId, userBenefitApplication }: Application) =>
    post(path`/benefits/v1.0/${benefitId}/apply`, { userBenefitApplication }),
  success: () => undefined,
});

export const fetchBenefitApplicationGet = async ({ applicationId }: { applicationId: string }) =>
  (await plainCall<{ benefitApplication: BenefitApplication }>(get(path`/benefits/v1.0/applications/${applicationId}`)))
    .benefitApplication;

/** Somebody's applications for one benefit. */
export const fetchBenefitApplicationsByUserGet = async ({ benefitId, userId }: { benefitId: string; userId: string }) =>
  (
    await plainCall<{ benefitApplications: BenefitApplication[] }>(
      get(path`/benefits/v1.0/${benefitId}/applications/${userId}`),
    )
  ).benefitApplications;
