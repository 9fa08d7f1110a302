import { findSentIn, type SentOnce } from '@/data/api/findSent';
import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get, postOnce } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { isTold } from '@/data/helpers/sameness';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { Intention } from '@/data/records/intention';

interface Application {
  benefitId: string;
  userBenefitApplication: Pick<BenefitApplication, 'comment' | 'organizationRef'>;
  intention: Intention;
}

export const fetchBenefitApply = storeCallDone({
  request: ({ benefitId, intention, userBenefitApplication }: Application) =>
    postOnce(path`/benefits/v1.0/${benefitId}/apply`, { userBenefitApplication }, intention),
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

export interface SentApplication {
  benefitRef: string;
  comment: string;
}

export const getApplicationsFor = ({ id, title }: Benefit): SentOnce<SentApplication, object> => ({
  subject: `/benefits/${id}`,
  find: findApplication,
  describe: () => title,
});

/** The application that was sent. */
export const findApplication = findSentIn<SentApplication, BenefitApplication>(
  ({ benefitRef: benefitId }, { userRef: userId = '' }) =>
    () =>
      fetchBenefitApplicationsByUserGet({ benefitId, userId }),
  ({ comment }, sent) => isTold(comment, sent.comment),
);
