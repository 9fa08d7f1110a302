import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyPaginatedList } from '@/ui/pages/PageBodyPaginatedList';
import { type PayerKind, PayerLoadGate } from '../frames/PayerLoadGate';
import { transactionHistories } from '../sections/transactionHistories';

/** Names of the pages in analytics events. */
const analyticsEventNames = {
  company: 'Community Company',
  member: 'Community Member',
  ownCompany: 'Membership Company',
  own: 'Membership Member',
  credits: 'Credits',
  day_passes: 'Day Passes',
  money: 'Money',
};

interface TransactionsPageProps {
  owner: PayerKind;
  subject: keyof typeof transactionHistories;
}

/** History of a company's or member's credits, day passes or money. */
export default function PageTransactions({ owner, subject }: TransactionsPageProps) {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent(`${analyticsEventNames[owner]} Transactions ${analyticsEventNames[subject]} Opened`);
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Transactions' })} />
      <PayerLoadGate owner={owner} topic={subject === 'money' ? 'payments' : undefined}>
        {({ transactions }) => <PageBodyPaginatedList {...transactionHistories[subject]} filters={transactions} />}
      </PayerLoadGate>
    </>
  );
}
