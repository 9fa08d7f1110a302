import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { type PayerKind, PayerLoadGate } from '../frames/PayerLoadGate';
import { balances } from '../rules/balances';
import { PageBodyBalanceManagement } from '../sections/PageBodyBalanceManagement';

interface BalanceManagementPageProps {
  owner: PayerKind;
  subject: keyof typeof balances;
}

/** Credits or day passes of a company or member, which administrators can change. */
export default function PageBalanceManagement({ owner, subject }: BalanceManagementPageProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const balance = balances[subject];
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(balance.title)} />
      <PayerLoadGate
        owner={owner}
        unavailableText={organization[balance.isEnabled] ? undefined : intl.formatMessage(balance.closed[owner])}
      >
        {(payer) => <PageBodyBalanceManagement kind={subject} payer={payer} />}
      </PayerLoadGate>
    </>
  );
}
