import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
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
  const { answer, isLoading, reload } = useLatestAnswer(
    fetchTransaction,
    known ? undefined : { transactionCreditsId, transactionDayPassId },
  );
  const transaction = known ?? answer;

  const renderBody = () => {
    if (transaction) return <TransactionDetails transaction={transaction} />;
    if (isLoading) return <PageBodyLoading />;
    return (
      <PageBodyError
        text={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
        onRetry={reload}
      />
    );
  };
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({
          id: 'suite-modal-organization-transaction-title',
          defaultMessage: 'Transaction Details',
        })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      {renderBody()}
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationTransaction);
