import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { hasBalanceLeft } from '../rules/hasBalanceLeft';
import {
  isMembershipUserBillsMainPermission,
  isMembershipUserCreditsPermission,
  isMembershipUserPrintedPagesPermission,
} from '../rules/permissions';
import { getPendingSubscriptionText } from '../rules/texts';
import { FinanceButtons } from './FinanceButtons';
import { ButtonFullWithIconFactCheck, ButtonFullWithIconPrint, ButtonFullWithIconSettings } from './iconRows';

interface SectionPersonalProps {
  /** If false, the section only links to pages about payments and remaining balances. */
  hasAccess: boolean;
}

/** Links to the pages about the user's own membership. */
export function SectionPersonal({ hasAccess }: SectionPersonalProps) {
  const intl = useIntl();
  const place = useOrganizationContext();
  const organizationId = place.organization.id;
  const membershipReal = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();

  return (
    <SectionGroup
      header={intl.formatMessage({
        id: 'suite-page-organization-membership-main-section-personal-title',
        defaultMessage: 'Personal',
      })}
      footer={
        membershipReal?.isSubscriptionPurchaseInProcess &&
        intl.formatMessage(getPendingSubscriptionText(membershipReal))
      }
    >
      {hasAccess && (
        <ButtonFullWithIconFactCheck
          label={intl.formatMessage({ defaultMessage: 'Subscription' })}
          href={getPageLink('/suite/organizations/:organizationId/membership/member/plan', { organizationId })}
        />
      )}
      <FinanceButtons
        payer={membershipReal}
        billBalance="billBalanceToPay"
        hasBalances={hasBalanceLeft(membershipReal) || (hasAccess && isMembershipUserCreditsPermission(place))}
        hasBills={isMembershipUserBillsMainPermission({ ...place, membershipReal })}
        getHref={(page) =>
          getPageLink(`/suite/organizations/:organizationId/membership/member/${page}`, { organizationId })
        }
      />
      {hasAccess && isMembershipUserPrintedPagesPermission(place) && (
        <ButtonFullWithIconPrint
          label={intl.formatMessage({ defaultMessage: 'Printing' })}
          href={getPageLink('/suite/organizations/:organizationId/membership/member/printers', { organizationId })}
        />
      )}
      {membershipReal && (
        <ButtonFullWithIconSettings
          label={intl.formatMessage({ defaultMessage: 'Settings' })}
          href={getPageLink('/suite/organizations/:organizationId/membership/member/settings', { organizationId })}
        />
      )}
    </SectionGroup>
  );
}
