import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { hasMembershipRoleMembershipAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import type { Company } from '@/data/records/company';
import { useSelectorCompanyWithDeletedByCompanyIdInProps } from '@/data/selectors/companies';
import { fetchCompanyGet } from '@/features/community/api/fetchCompanyGet';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';
import { PageLadder } from '@/ui/pages/PageLadder';

interface PageBodyCompanyProps {
  /** Whether the viewer's part in the company opens the page to them. */
  isPermitted: boolean;
  children: (company: Company) => ReactNode;
}

/** The body of the pages on which people see to their own company. */
export function PageBodyCompany({ isPermitted, children }: PageBodyCompanyProps) {
  const intl = useIntl();
  const { membership, organization, roleType, userRef } = usePlace();
  const companyId = membership?.companyRef;
  const missingText = intl.formatMessage({ defaultMessage: 'The company does not exist or was deleted.' });

  if (!hasMembershipRoleMembershipAccess(roleType, organization, userRef)) return <PageBodyRefused />;
  if (!companyId) return <PageBodyError text={missingText} />;
  if (!isPermitted) return <PageBodyRefused />;
  return (
    <CompanyLadder companyId={companyId} missingText={missingText}>
      {children}
    </CompanyLadder>
  );
}

interface CompanyLadderProps extends Pick<PageBodyCompanyProps, 'children'> {
  companyId: string;
  missingText: string;
}

function CompanyLadder({ companyId, missingText, children }: CompanyLadderProps) {
  const load = useLoad(fetchCompanyGet, { companyId });
  const company = useSelectorCompanyWithDeletedByCompanyIdInProps(companyId);
  const isThere = company && (!company.deleteDate || company.isSubscriptionPurchaseInProcess);
  return (
    <PageLadder load={load} record={isThere ? company : undefined} missingText={missingText}>
      {children}
    </PageLadder>
  );
}
