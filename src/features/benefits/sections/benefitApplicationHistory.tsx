import { defineMessages } from 'react-intl';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import { type BenefitApplicationFilters, fetchBenefitApplicationsGet } from '../api/fetchBenefitApplicationsGet';
import { ListButtonBenefitApplication } from './ListButtonBenefitApplication';

export const benefitApplicationHistory: PaginatedListDefinition<BenefitApplication, BenefitApplicationFilters> = {
  fetchPage: fetchBenefitApplicationsGet,
  renderRow: (benefitApplication) => <ListButtonBenefitApplication benefitApplication={benefitApplication} />,
  ...defineMessages({
    emptyText: { defaultMessage: 'No Benefit Applications' },
    failedText: { defaultMessage: "Couldn't show benefit applications. Check the internet and try again." },
  }),
};
