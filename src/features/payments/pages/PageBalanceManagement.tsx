import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PayerLadder } from '../frames/PayerLadder';
import { useMoneyPage } from '../frames/useMoneyPage';
import { balances } from '../rules/balances';
import { PageBodyBalanceManagement } from '../sections/PageBodyBalanceManagement';

/** The credits or day passes of a company or a member, for the administrators to give and to take. */
export default function PageBalanceManagement() {
  const intl = useIntl();
  const { organization } = usePlace();
  const { owner, subject } = useMoneyPage<keyof typeof balances>();
  const balance = balances[subject];
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(balance.title)} />
      <PayerLadder closedText={organization[balance.isEnabled] ? undefined : intl.formatMessage(balance.closed[owner])}>
        {(payer) => <PageBodyBalanceManagement kind={subject} payer={payer} />}
      </PayerLadder>
    </>
  );
}
