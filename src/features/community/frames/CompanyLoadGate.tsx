import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import { useSelectorCompanyByCompanyIdInRoute } from '@/data/selectors/companies';
import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { membershipTexts } from '@/features/membership/rules/texts';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageLoadGate, type PageLoadGateProps } from '@/ui/pages/PageLoadGate';

/** The load gate of an administrator's page about a company, even if it is deleted. */
export function CompanyLoadGate(props: Pick<PageLoadGateProps<Company>, 'unavailableText' | 'children'>) {
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  const load = useLoadOnFocus(fetchCompanyGet, { companyId: useRouteParameter('companyId') ?? '' });
  const company = useSelectorCompanyByCompanyIdInRoute();
  const missingText = intl.formatMessage(membershipTexts.companyMissing);

  return <PageLoadGate {...props} load={load} record={company} hasAccess={isAdmin} notFoundText={missingText} />;
}
