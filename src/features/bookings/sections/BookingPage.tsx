import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { Load } from '@/data/hooks/useLoad';
import { PageBodyPaymentEnd } from '@/features/payments/checkout/PageBodyPaymentEnd';
import type { Payable } from '@/features/payments/checkout/usePayment';
import { usePaymentCompletion } from '@/features/payments/checkout/usePaymentCompletion';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton, type HeaderButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { type CancellationOptions, useCancellation } from './useCancellation';

interface BookingPageProps<Booking extends Payable>
  extends Pick<CancellationOptions<Booking>, 'isTooLate' | 'read' | 'request'> {
  load: Load;
  booking: Booking | undefined;
  /** Name of the booked room or desk. */
  name: string | undefined;
  /** Absent where the viewer can't change the booking. */
  onEdit?: () => void;
  canCancel: boolean;
  /** Draws the booking. `onPaymentComplete` leads to the gateway's page where it still has to be paid. */
  children: (booking: Booking, onPaymentComplete: (() => void) | undefined) => ReactNode;
}

/** The page of a booking, which its booker and administrators can change, pay and cancel there. */
export function BookingPage<Booking extends Payable>({
  load,
  booking,
  name,
  read,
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
    question: intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel this booking?' }),
    getSubject: () => name,
    isTooLate,
    read,
    request,
    onSuccess: close,
  });
  const payment = usePaymentCompletion({
    item: booking,
    read,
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
        <PageBodyPaymentEnd
          iconName="warning"
          title={intl.formatMessage({ defaultMessage: 'Payment Failed' })}
          text={intl.formatMessage({ defaultMessage: 'Could not pay for booking.' })}
          onClose={close}
        />
      );
    return (
      <PageLadder
        load={load}
        record={booking}
        missingText={intl.formatMessage({ defaultMessage: 'The booking does not exist or was canceled.' })}
      >
        {(shown) => (
          <PageBodyScrollView onRefresh={load.reload} refreshing={load.isRefreshing}>
            {children(shown, payment.complete)}
          </PageBodyScrollView>
        )}
      </PageLadder>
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
