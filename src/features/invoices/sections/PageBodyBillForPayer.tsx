import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { canViewMembershipBill } from '@/features/membership/rules/permissions';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { PageBodyBillToPay } from './PageBodyBillToPay';
import { useBillInRoute } from './useBillInRoute';

/** The invoice in the route, for its payer. */
export function PageBodyBillForPayer({ membership }: { membership: Membership | undefined }) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const { load, bill, billItems } = useBillInRoute();
  return (
    <PageLoadGate
      load={load}
      record={bill}
      hasAccess={!bill || canViewMembershipBill({ bill, membership })}
      notFoundText={intl.formatMessage({ defaultMessage: 'The invoice does not exist or was deleted.' })}
      notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/membership', {
        organizationId: organization.id,
      })}
      connectionErrorText={intl.formatMessage({
        defaultMessage: "Couldn't show invoice items. Check the internet and try again.",
      })}
    >
      {(shown) => <PageBodyBillToPay load={load} bill={shown} billItems={billItems} />}
    </PageLoadGate>
  );
}
