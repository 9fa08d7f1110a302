import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyPaymentEnd } from './PageBodyPaymentEnd';
import { type Checkout, PAYMENT_STATUS_FAILURE, PAYMENT_STATUS_PENDING, PAYMENT_STATUS_SUCCESS } from './useCheckout';

interface CheckoutBodyProps {
  checkout: Checkout;
  successText: string;
  /** More to do after a success, below "Done". */
  successButtons?: ReactNode;
  failureTitle: string;
  /** The form, until the payment takes its place. */
  children: ReactNode;
}

/** The body of every screen where something is paid. */
export function CheckoutBody({ checkout, successText, successButtons, failureTitle, children }: CheckoutBodyProps) {
  const intl = useIntl();
  const close = useCloseScreen();

  if (checkout.isProcessing)
    return <PageBodyLoading description={intl.formatMessage({ defaultMessage: 'Payment is processing...' })} />;

  switch (checkout.status) {
    case PAYMENT_STATUS_SUCCESS:
      return (
        <PageBodyNoData
          image={<IconSuccessCheck />}
          title={intl.formatMessage({ defaultMessage: 'Good job!' })}
          text={successText}
          button={
            <>
              <ButtonBigWrapper>
                <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Done' })} onTap={close} />
              </ButtonBigWrapper>
              {successButtons}
            </>
          }
        />
      );
    case PAYMENT_STATUS_FAILURE:
      return (
        <PageBodyPaymentEnd
          iconName="warning"
          title={failureTitle}
          text={
            checkout.failureText ||
            intl.formatMessage({
              id: 'suite-alerts-errors-internal-error',
              defaultMessage: 'Something went wrong. Try again.',
            })
          }
        />
      );
    case PAYMENT_STATUS_PENDING:
      return (
        <PageBodyPaymentEnd
          iconName="pending"
          title={intl.formatMessage({ defaultMessage: 'Payment Pending' })}
          text={intl.formatMessage({
            defaultMessage:
              'Your payment information has been successfully accepted, and the transaction is now processing.',
          })}
        />
      );
    default:
      return children;
  }
}
