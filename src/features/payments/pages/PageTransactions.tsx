import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';
import { type Owner, PayerLadder } from '../frames/PayerLadder';
import { transactionHistories } from '../sections/transactionHistories';

/** As the analytics know the twelve pages. */
const eventNames = {
  company: 'Community Company',
  member: 'Community Member',
  ownCompany: 'Membership Company',
  own: 'Membership Member',
  credits: 'Credits',
  day_passes: 'Day Passes',
  money: 'Money',
};

interface TransactionsPageProps {
  owner: Owner;
  subject: keyof typeof transactionHistories;
}

/** What came and went of somebody's credits, day passes or money. */
export default function PageTransactions({ owner, subject }: TransactionsPageProps) {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent(`${eventNames[owner]} Transactions ${eventNames[subject]} Opened`);
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Transactions' })} />
      <PayerLadder owner={owner} topic={subject === 'money' ? 'payments' : undefined}>
        {({ transactions }) => <PageBodyPagedList {...transactionHistories[subject]} filters={transactions} />}
      </PayerLadder>
    </>
  );
}
