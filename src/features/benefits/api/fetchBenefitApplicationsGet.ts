import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { BenefitApplication } from '@/data/records/benefitApplication';

/** Applications for benefits of a network or location, and optionally only those of one user. */
export interface BenefitApplicationFilters {
  networkRef?: string;
  organizationRef?: string;
  userRef?: string;
}

export const fetchBenefitApplicationsGet = createPageFetcher<BenefitApplication, BenefitApplicationFilters>({
  request: (filters) => get('/benefits/v1.0/applications', { ...filters }),
  records: 'benefitApplications',
});
