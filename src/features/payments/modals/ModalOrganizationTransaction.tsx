import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageLadder } from '@/ui/pages/PageLadder';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchTransactionCreditsGet, fetchTransactionDayPassesGet } from '../api/fetchTransaction';
import type { AnyTransaction } from '../rules/describeTransaction';
import { TransactionDetails } from '../sections/TransactionDetails';

interface TransactionParameters {
  organizationId: string;
  /** The record of a history, or the id that a link or a notification names. */
  transaction?: AnyTransaction;
  transactionCreditsId?: string;
  transactionDayPassId?: string;
}

type Ids = Pick<TransactionParameters, 'transactionCreditsId' | 'transactionDayPassId'>;

async function fetchTransaction({ transactionCreditsId, transactionDayPassId = '' }: Ids): Promise<AnyTransaction> {
  return transactionCreditsId
    ? (await fetchTransactionCreditsGet({ transactionCreditsId })).transactionCredits
    : (await fetchTransactionDayPassesGet({ transactionDayPassId })).transactionDayPasses;
}

/** One movement of credits, day passes or money. */
function ModalOrganizationTransaction({ route }: ModalProps<TransactionParameters>) {
  const { transaction: known, transactionCreditsId, transactionDayPassId } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Transaction Details Opened');
  const load = useLatestAnswer(fetchTransaction, known ? undefined : { transactionCreditsId, transactionDayPassId });
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({
          id: 'suite-modal-organization-transaction-title',
          defaultMessage: 'Transaction Details',
        })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageLadder
        load={{ ...load, isRefreshing: false }}
        record={known ?? load.answer}
        failedText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
      >
        {(transaction) => <TransactionDetails transaction={transaction} />}
      </PageLadder>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationTransaction);
