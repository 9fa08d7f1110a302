import { useIntl } from 'react-intl';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { MembershipLoadGate } from '@/features/membership/frames/MembershipLoadGate';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyBillForPayer } from '../sections/PageBodyBillForPayer';

/** An invoice for its payer: the signed-in user, or the company that they manage. */
export default function PageOrganizationMembershipBillMain() {
  const intl = useIntl();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoice' })} />
      <MembershipLoadGate isOpen>
        <PageBodyBillForPayer membership={membership} />
      </MembershipLoadGate>
    </>
  );
}
