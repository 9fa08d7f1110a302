import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import type { Membership } from '@/data/records/membership';
import { isMembershipBillPermission } from '@/features/membership/rules/permissions';
import { pageLink } from '@/ui/navigation/pageLink';
import { PageLadder } from '@/ui/pages/PageLadder';
import { PageBodyBillToPay } from './PageBodyBillToPay';
import { useBill } from './useBill';

/** The invoice that the page is about, for those who pay it. */
export function OwnBill({ membership }: { membership: Membership | undefined }) {
  const intl = useIntl();
  const { organization } = usePlace();
  const { load, bill, billItems } = useBill();
  return (
    <PageLadder
      load={load}
      record={bill}
      hasAccess={!bill || isMembershipBillPermission({ bill, membership })}
      missingText={intl.formatMessage({ defaultMessage: 'The invoice does not exist or was deleted.' })}
      missingHref={pageLink('/suite/organizations/:organizationId/membership', { organizationId: organization.id })}
      failedText={intl.formatMessage({
        defaultMessage: "Couldn't show invoice items. Check the internet and try again.",
      })}
    >
      {(shown) => <PageBodyBillToPay load={load} bill={shown} billItems={billItems} />}
    </PageLadder>
  );
}
