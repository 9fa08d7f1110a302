import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import { useSelectorCompanyWithDeletedByMembership } from '@/data/selectors/companies';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { membershipTexts } from '../rules/texts';
import { MembershipLoadGate } from './MembershipLoadGate';
import { PageBodySubscriptionPending } from './PageBodySubscriptionPending';

interface MembershipCompanyLoadGateProps {
  /** What the rule of the page says, one of those in `rules/permissions.ts`. */
  hasAccess?: boolean;
  /** What somebody reads whom the rule keeps out; without it, that they have no permission. */
  noAccessText?: string;
  /** Why the location keeps the page closed to all companies. */
  unavailableText?: string;
  children: (company: Company) => ReactNode;
}

/** The same as `MembershipLoadGate` for the pages about the viewer's company. */
export function MembershipCompanyLoadGate({ unavailableText, ...props }: MembershipCompanyLoadGateProps) {
  const intl = useIntl();
  const companyId = useOrganizationContext().membership?.companyRef;
  return (
    <MembershipLoadGate unavailableText={unavailableText}>
      {companyId ? (
        <MembershipCompanyLoader key={companyId} companyId={companyId} {...props} />
      ) : (
        <PageBodyError text={intl.formatMessage(membershipTexts.companyMissing)} />
      )}
    </MembershipLoadGate>
  );
}

function MembershipCompanyLoader({
  companyId,
  hasAccess = true,
  noAccessText,
  children,
}: Omit<MembershipCompanyLoadGateProps, 'unavailableText'> & { companyId: string }) {
  const intl = useIntl();
  const load = useLoadOnFocus(fetchCompanyGet, { companyId });
  const company = useSelectorCompanyWithDeletedByMembership();

  if (!hasAccess) return noAccessText ? <PageBodyError text={noAccessText} /> : <PageBodyErrorNoPermission />;
  // A company that is founded with its first subscription counts as deleted until that is paid.
  if (company?.deleteDate && company.isSubscriptionPurchaseInProcess)
    return <PageBodySubscriptionPending subscription={company} />;
  return (
    <PageLoadGate
      load={load}
      record={company?.deleteDate ? undefined : company}
      notFoundText={intl.formatMessage(membershipTexts.companyMissing)}
    >
      {children}
    </PageLoadGate>
  );
}
