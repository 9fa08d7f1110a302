import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorCompanyWithDeletedByMembership } from '@/data/selectors/companies';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchCompanyMyGet } from '../api/fetchCompanyMyGet';
import {
  isMembershipCompanyBillsMainPermission,
  isMembershipCompanyPaymentsPermission,
  isMembershipCompanyPlanPermission,
  isMembershipCompanySettingsPermission,
} from '../rules/permissions';
import { getPendingSubscriptionText } from '../rules/texts';
import { FinanceButtons } from './FinanceButtons';
import {
  ButtonFullWithIconFactCheck,
  ButtonFullWithIconSettings,
  ButtonFullWithIconSupervisorAccount,
} from './iconRows';

interface SectionCompanyProps {
  /** If false, the section only shows whether the company's first subscription is pending. */
  hasAccess: boolean;
}

/** Links to the pages about the user's company. Company managers see more of them than other members. */
export function SectionCompany({ hasAccess }: SectionCompanyProps) {
  const intl = useIntl();
  const place = useOrganizationContext();
  const organizationId = place.organization.id;
  useLoad(fetchCompanyMyGet, { organizationId });
  const company = useSelectorCompanyWithDeletedByMembership();

  if (company?.isSubscriptionPurchaseInProcess)
    return (
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Company' })}
        footer={intl.formatMessage(getPendingSubscriptionText(company))}
      />
    );
  if (!hasAccess || !company || company.deleteDate) return null;

  return (
    <SectionGroup header={company.title}>
      <ButtonFullWithIconSupervisorAccount
        label={intl.formatMessage({ id: 'members-company', defaultMessage: 'Members' })}
        href={getPageLink('/suite/organizations/:organizationId/membership/company/profile', { organizationId })}
      />
      {isMembershipCompanyPlanPermission(place) && (
        <ButtonFullWithIconFactCheck
          label={intl.formatMessage({ defaultMessage: 'Subscription' })}
          href={getPageLink('/suite/organizations/:organizationId/membership/company/plan', { organizationId })}
        />
      )}
      <FinanceButtons
        payer={company}
        billBalance="billBalanceToPay"
        hasBills={isMembershipCompanyBillsMainPermission(place)}
        hasPayments={isMembershipCompanyPaymentsPermission(place)}
        getHref={(page) =>
          getPageLink(`/suite/organizations/:organizationId/membership/company/${page}`, { organizationId })
        }
      />
      {isMembershipCompanySettingsPermission(place) && (
        <ButtonFullWithIconSettings
          label={intl.formatMessage({ defaultMessage: 'Settings' })}
          href={getPageLink('/suite/organizations/:organizationId/membership/company/settings', { organizationId })}
        />
      )}
    </SectionGroup>
  );
}
