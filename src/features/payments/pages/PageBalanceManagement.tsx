import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { type Owner, PayerLadder } from '../frames/PayerLadder';
import { balances } from '../rules/balances';
import { PageBodyBalanceManagement } from '../sections/PageBodyBalanceManagement';

interface BalanceManagementPageProps {
  owner: Owner;
  subject: keyof typeof balances;
}

/** The credits or day passes of a company or a member, for the administrators to give and to take. */
export default function PageBalanceManagement({ owner, subject }: BalanceManagementPageProps) {
  const intl = useIntl();
  const { organization } = usePlace();
  const balance = balances[subject];
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(balance.title)} />
      <PayerLadder
        owner={owner}
        closedText={organization[balance.isEnabled] ? undefined : intl.formatMessage(balance.closed[owner])}
      >
        {(payer) => <PageBodyBalanceManagement kind={subject} payer={payer} />}
      </PayerLadder>
    </>
  );
}
