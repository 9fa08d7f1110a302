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

interface OwnCompanyLoadGateProps {
  /** Result of the page's rule in `rules/permissions.ts`. */
  hasAccess?: boolean;
  /** Shown if `hasAccess` is false, instead of the general message about missing permission. */
  noAccessText?: string;
  /** Reason why the page is unavailable to all companies at the location. */
  unavailableText?: string;
  children: (company: Company) => ReactNode;
}

/** Like `MembershipLoadGate`, but for pages about the user's company. */
export function OwnCompanyLoadGate({ unavailableText, ...props }: OwnCompanyLoadGateProps) {
  const intl = useIntl();
  const companyId = useOrganizationContext().membership?.companyRef;
  return (
    <MembershipLoadGate unavailableText={unavailableText}>
      {companyId ? (
        <OwnCompanyLoader key={companyId} companyId={companyId} {...props} />
      ) : (
        <PageBodyError text={intl.formatMessage(membershipTexts.companyMissing)} />
      )}
    </MembershipLoadGate>
  );
}

function OwnCompanyLoader({
  companyId,
  hasAccess = true,
  noAccessText,
  children,
}: Omit<OwnCompanyLoadGateProps, 'unavailableText'> & { companyId: string }) {
  const intl = useIntl();
  const load = useLoadOnFocus(fetchCompanyGet, { companyId });
  const company = useSelectorCompanyWithDeletedByMembership();

  if (!hasAccess) return noAccessText ? <PageBodyError text={noAccessText} /> : <PageBodyErrorNoPermission />;
  // A company that is founded with its first subscription counts as deleted until the subscription is paid.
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
