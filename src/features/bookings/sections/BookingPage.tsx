import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { LoadState } from '@/data/hooks/useLoad';
import { PageBodyPaymentNotCompleted } from '@/features/payments/checkout/PageBodyPaymentNotCompleted';
import { useCompletePayment } from '@/features/payments/checkout/useCompletePayment';
import type { Payable } from '@/features/payments/checkout/usePayment';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton, type HeaderButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { type CancellationOptions, useCancellation } from './useCancellation';

interface BookingPageProps<Booking extends Payable>
  extends Pick<CancellationOptions<Booking>, 'isTooLate' | 'refetch' | 'request'> {
  load: LoadState;
  booking: Booking | undefined;
  /** Name of the booked room or desk. */
  name: string | undefined;
  /** Undefined if the signed-in user can't edit the booking. */
  onEdit?: () => void;
  canCancel: boolean;
  /** Renders the booking. `onPaymentComplete` opens the payment page of the gateway if the booking isn't paid yet. */
  children: (booking: Booking, onPaymentComplete: (() => void) | undefined) => ReactNode;
}

/** Page of a booking, on which the booker and admins can edit, pay and cancel it. */
export function BookingPage<Booking extends Payable>({
  load,
  booking,
  name,
  refetch,
  onEdit,
  canCancel,
  isTooLate,
  request,
  children,
}: BookingPageProps<Booking>) {
  const intl = useIntl();
  const close = useCloseScreen();
  const { cancel, isCanceling } = useCancellation({
    title: intl.formatMessage({ defaultMessage: 'Cancel Booking' }),
    confirmationText: intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel this booking?' }),
    getSubject: () => name,
    isTooLate,
    refetch,
    request,
    onSuccess: close,
  });
  const payment = useCompletePayment({
    item: booking,
    refetch,
    cancel: request,
    successText: intl.formatMessage({ defaultMessage: 'Booking paid successfully.' }),
  });

  const buttons: HeaderButton[] = [];
  if (onEdit) buttons.push(getPageEditButton({ intl, onTap: onEdit }));
  if (booking && canCancel)
    buttons.push({
      label: intl.formatMessage({ id: 'cancel-booking-button', defaultMessage: 'Cancel' }),
      showInContextMenu: true,
      enabled: !isCanceling,
      onTap: () => cancel(booking),
    });

  const getBody = () => {
    if (isCanceling) return <PageBodyLoading />;
    if (payment.hasFailed)
      return (
        <PageBodyPaymentNotCompleted
          iconName="warning"
          title={intl.formatMessage({ defaultMessage: 'Payment Failed' })}
          text={intl.formatMessage({ defaultMessage: 'Could not pay for booking.' })}
          onClose={close}
        />
      );
    return (
      <PageLoadGate
        load={load}
        record={booking}
        notFoundText={intl.formatMessage({ defaultMessage: 'The booking does not exist or was canceled.' })}
      >
        {(shown) => (
          <PageBodyScrollView onRefresh={load.reload} refreshing={load.isRefreshing}>
            {children(shown, payment.complete)}
          </PageBodyScrollView>
        )}
      </PageLoadGate>
    );
  };

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({
          id: 'suite-page-organization-desks-desk-booking-details-title',
          defaultMessage: 'Booking',
        })}
        rightButtons={buttons}
      />
      {getBody()}
    </>
  );
}
