import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchTransactionCreditsGet, fetchTransactionDayPassesGet } from '../api/fetchTransaction';
import type { AnyTransaction } from '../rules/describeTransaction';
import { TransactionDetails } from '../sections/TransactionDetails';

interface TransactionParameters {
  organizationId: string;
  /**
   * The transaction, if the screen is opened from a history. Links and notifications only contain one of the ids below.
   */
  transaction?: AnyTransaction;
  transactionCreditsId?: string;
  transactionDayPassId?: string;
}

type TransactionIds = Pick<TransactionParameters, 'transactionCreditsId' | 'transactionDayPassId'>;

async function fetchTransaction({
  transactionCreditsId,
  transactionDayPassId = '',
}: TransactionIds): Promise<AnyTransaction> {
  return transactionCreditsId
    ? (await fetchTransactionCreditsGet({ transactionCreditsId })).transactionCredits
    : (await fetchTransactionDayPassesGet({ transactionDayPassId })).transactionDayPasses;
}

/** Details of a transaction of credits, day passes or money. */
function ModalOrganizationTransaction({ route }: ModalProps<TransactionParameters>) {
  const { transaction: known, transactionCreditsId, transactionDayPassId } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Transaction Details Opened');
  const load = useLatestResponse(fetchTransaction, known ? undefined : { transactionCreditsId, transactionDayPassId });
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({
          id: 'suite-modal-organization-transaction-title',
          defaultMessage: 'Transaction Details',
        })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageLoadGate
        load={load}
        record={known ?? load.response}
        connectionErrorText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
      >
        {(transaction) => <TransactionDetails transaction={transaction} />}
      </PageLoadGate>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationTransaction);
