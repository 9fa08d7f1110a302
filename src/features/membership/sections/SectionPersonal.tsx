import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { pageLink } from '@/ui/navigation/pageLink';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import {
  isMembershipUserBillsMainPermission,
  isMembershipUserCreditsPermission,
  isMembershipUserPrintedPagesPermission,
} from '../rules/permissions';
import { FinanceButtons } from './FinanceButtons';
import { ButtonFullWithIconFactCheck, ButtonFullWithIconPrint, ButtonFullWithIconSettings } from './iconRows';

/** What the viewer has at the location themself. */
export function SectionPersonal() {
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
    >
      <ButtonFullWithIconFactCheck
        label={intl.formatMessage({ defaultMessage: 'Subscription' })}
        href={pageLink('/suite/organizations/:organizationId/membership/member/plan', { organizationId })}
      />
      <FinanceButtons
        payer={membershipReal}
        billBalance={membershipReal?.billBalanceToPay}
        hasBalances={isMembershipUserCreditsPermission(place)}
        hasBills={isMembershipUserBillsMainPermission({ ...place, membershipReal })}
        getHref={(page) =>
          pageLink(`/suite/organizations/:organizationId/membership/member/${page}`, { organizationId })
        }
      />
      {isMembershipUserPrintedPagesPermission(place) && (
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
