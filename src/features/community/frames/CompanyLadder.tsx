import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { usePlace } from '@/data/hooks/place';
import type { Company } from '@/data/records/company';
import { useSelectorCompanyByCompanyIdInRoute } from '@/data/selectors/companies';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { membershipTexts } from '@/features/membership/rules/texts';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { PageLadder, type PageLadderProps } from '@/ui/pages/PageLadder';

/** Decides what the administrators' pages about one company show, which may be a deleted one. */
export function CompanyLadder(props: Pick<PageLadderProps<Company>, 'closedText' | 'children'>) {
  const intl = useIntl();
  const { isAdmin } = usePlace();
  const load = useLoadInView(fetchCompanyGet, { companyId: useRouteParameter('companyId') ?? '' });
  const company = useSelectorCompanyByCompanyIdInRoute();
  const missingText = intl.formatMessage(membershipTexts.companyMissing);

  return <PageLadder {...props} load={load} record={company} hasAccess={isAdmin} missingText={missingText} />;
}
