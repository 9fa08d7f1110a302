import { useIntl } from 'react-intl';
import { MemberLoadGate } from '@/features/community/frames/MemberLoadGate';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyBills } from '../sections/PageBodyBills';

export default function PageOrganizationCommunityUserBills() {
  const intl = useIntl();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoices' })} />
      <MemberLoadGate>
        {(member) => <PageBodyBills owner={{ membershipId: member.id }} payer={member} isForAdministrators />}
      </MemberLoadGate>
    </>
  );
}
