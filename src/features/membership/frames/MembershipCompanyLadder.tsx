import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { usePlace } from '@/data/hooks/place';
import type { Company } from '@/data/records/company';
import { useSelectorCompanyWithDeletedByMembership } from '@/data/selectors/companies';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageLadder } from '@/ui/pages/PageLadder';
import { membershipTexts } from '../rules/texts';
import { MembershipLadder } from './MembershipLadder';
import { PageBodySubscriptionPending } from './PageBodySubscriptionPending';

interface MembershipCompanyLadderProps {
  /** What the rule of the page says, one of those in `rules/permissions.ts`. */
  hasAccess?: boolean;
  /** What somebody reads whom the rule keeps out; without it, that they have no permission. */
  refusedText?: string;
  /** Why the location keeps the page closed to all companies. */
  closedText?: string;
  children: (company: Company) => ReactNode;
}

/** The same as `MembershipLadder` for the pages about the viewer's company. */
export function MembershipCompanyLadder({ closedText, ...props }: MembershipCompanyLadderProps) {
  const intl = useIntl();
  const companyId = usePlace().membership?.companyRef;
  return (
    <MembershipLadder closedText={closedText}>
      {companyId ? (
        <CompanyGate key={companyId} companyId={companyId} {...props} />
      ) : (
        <PageBodyError text={intl.formatMessage(membershipTexts.companyMissing)} />
      )}
    </MembershipLadder>
  );
}

function CompanyGate({
  companyId,
  hasAccess = true,
  refusedText,
  children,
}: Omit<MembershipCompanyLadderProps, 'closedText'> & { companyId: string }) {
  const intl = useIntl();
  const load = useLoadInView(fetchCompanyGet, { companyId });
  const company = useSelectorCompanyWithDeletedByMembership();

  if (!hasAccess) return refusedText ? <PageBodyError text={refusedText} /> : <PageBodyErrorNoPermission />;
  // A company that is founded with its first subscription counts as deleted until that is paid.
  if (company?.deleteDate && company.isSubscriptionPurchaseInProcess)
    return <PageBodySubscriptionPending subscription={company} />;
  return (
    <PageLadder
      load={load}
      record={company?.deleteDate ? undefined : company}
      missingText={intl.formatMessage(membershipTexts.companyMissing)}
    >
      {children}
    </PageLadder>
  );
}
