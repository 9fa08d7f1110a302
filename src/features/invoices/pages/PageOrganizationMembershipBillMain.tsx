import { useIntl } from 'react-intl';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { MembershipLadder } from '@/features/membership/frames/MembershipLadder';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { OwnBill } from '../sections/OwnBill';

/** An invoice of the viewer, or of the company that they manage. */
export default function PageOrganizationMembershipBillMain() {
  const intl = useIntl();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoice' })} />
      <MembershipLadder isOpen>
        <OwnBill membership={membership} />
      </MembershipLadder>
    </>
  );
}
