import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { LoadState } from '@/data/hooks/useLoad';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { FormFields } from '@/ui/modals/FormFields';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageBodySuccess } from '@/ui/pages/PageBodySuccess';
import { PageBodyPaymentNotCompleted } from './PageBodyPaymentNotCompleted';
import { PAYMENT_STATUS_FAILURE, PAYMENT_STATUS_PENDING, PAYMENT_STATUS_SUCCESS, type Payable } from './usePayment';
import type { Purchase } from './usePurchase';

interface PurchaseBodyProps {
  purchase: Pick<Purchase<Payable>, 'isPaying' | 'isProcessing' | 'resume' | 'status' | 'failureText'>;
  successTitle?: string;
  successText: string;
  /** Additional buttons below "Done", after a successful payment. */
  successButtons?: ReactNode;
  failureTitle: string;
  /** Enables pull-to-refresh for the form. */
  load?: Pick<LoadState, 'isRefreshing' | 'reload'>;
  /** Called by "Done" and "Go Back". Closes the screen by default. */
  onClose?: () => void;
  /** The checkout form. The progress and the result of the payment replace it. */
  children: ReactNode;
  /** The pay button, which stays visible while the form scrolls. */
  button: ReactNode;
}

/** Body of every checkout screen: the form, then the progress and the result of the payment. */
export function PurchaseBody({
  purchase,
  successTitle,
  successText,
  successButtons,
  failureTitle,
  load,
  onClose,
  children,
  button,
}: PurchaseBodyProps) {
  const intl = useIntl();
  const closeScreen = useCloseScreen();
  const close = onClose ?? closeScreen;

  if (purchase.isProcessing)
    return (
      <PageBodyLoading description={intl.formatMessage({ defaultMessage: 'Payment is processing...' })}>
        {purchase.resume && (
          <ButtonBigWrapper>
            <ButtonOutlinedAndroid
              label={intl.formatMessage({ defaultMessage: 'Complete Payment' })}
              onTap={purchase.resume}
            />
          </ButtonBigWrapper>
        )}
      </PageBodyLoading>
    );

  switch (purchase.status) {
    case PAYMENT_STATUS_SUCCESS:
      return (
        <PageBodySuccess title={successTitle} text={successText} onDone={close}>
          {successButtons}
        </PageBodySuccess>
      );
    case PAYMENT_STATUS_FAILURE:
      return (
        <PageBodyPaymentNotCompleted
          iconName="warning"
          onClose={close}
          title={failureTitle}
          text={
            purchase.failureText ||
            intl.formatMessage({
              id: 'suite-alerts-errors-internal-error',
              defaultMessage: 'Something went wrong. Try again.',
            })
          }
        />
      );
    case PAYMENT_STATUS_PENDING:
      return (
        <PageBodyPaymentNotCompleted
          iconName="pending"
          onClose={close}
          title={intl.formatMessage({ defaultMessage: 'Payment Pending' })}
          text={intl.formatMessage({
            defaultMessage:
              'Your payment information has been successfully accepted, and the transaction is now processing.',
          })}
        />
      );
    default:
      return (
        <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={button}>
          <PageBodyScrollView onRefresh={load?.reload} refreshing={load?.isRefreshing}>
            <FormFields isLocked={purchase.isPaying}>{children}</FormFields>
          </PageBodyScrollView>
        </PageBodySafeAreaViewColumn>
      );
  }
}
