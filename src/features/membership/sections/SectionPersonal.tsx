import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { pageLink } from '@/ui/navigation/pageLink';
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
  /** Without it there is only what somebody has paid and owes. */
  hasAccess: boolean;
}

/** What the viewer has at the location themself. */
export function SectionPersonal({ hasAccess }: SectionPersonalProps) {
  const intl = useIntl();
  const place = usePlace();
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
          href={pageLink('/suite/organizations/:organizationId/membership/member/plan', { organizationId })}
        />
      )}
      <FinanceButtons
        payer={membershipReal}
        billBalance="billBalanceToPay"
        hasBalances={hasBalanceLeft(membershipReal) || (hasAccess && isMembershipUserCreditsPermission(place))}
        hasBills={isMembershipUserBillsMainPermission({ ...place, membershipReal })}
        getHref={(page) =>
          pageLink(`/suite/organizations/:organizationId/membership/member/${page}`, { organizationId })
        }
      />
      {hasAccess && isMembershipUserPrintedPagesPermission(place) && (
        <ButtonFullWithIconPrint
          label={intl.formatMessage({ defaultMessage: 'Printing' })}
          href={pageLink('/suite/organizations/:organizationId/membership/member/printers', { organizationId })}
        />
      )}
      {membershipReal && (
        <ButtonFullWithIconSettings
          label={intl.formatMessage({ defaultMessage: 'Settings' })}
          href={pageLink('/suite/organizations/:organizationId/membership/member/settings', { organizationId })}
        />
      )}
    </SectionGroup>
  );
}
