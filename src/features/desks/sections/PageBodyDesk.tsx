import { useIntl } from 'react-intl';
import { hasMembershipRoleSupportAccess } from '@/data/access/access';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { TICKET_TYPE_BOOKINGS } from '@/data/records/ticket';
import { useAppDispatch } from '@/data/store/hooks';
import { BookingsLoadStatus } from '@/features/bookings/sections/BookingsLoadStatus';
import { useCompletePayment } from '@/features/payments/checkout/useCompletePayment';
import { useUnconfirmedPurchaseAlert } from '@/features/payments/checkout/useUnconfirmedPurchaseAlert';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { CoverImage } from '@/ui/images/CoverImage';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageColumn } from '@/ui/pages/PageColumn';
import { fetchDeskBookingDelete } from '../api/fetchDeskBookingDelete';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { getDayUnavailableReason } from '../rules/dayUnavailableReason';
import { getDeskOverview, isDeskBookable } from '../rules/deskOverview';
import { getDeskSeatsAvailable } from '../rules/deskSeats';
import { isDeskOfficeFree } from '../rules/isDeskOfficeFree';
import { DeskAvailability } from './DeskAvailability';
import { DeskDescription } from './DeskDescription';
import { useDayAndSeats } from './useDayAndSeats';
import { useDeskBookings } from './useDeskBookings';
import { useDeskPurchaseDefinition } from './useDeskPurchaseDefinition';

interface PageBodyDeskProps {
  /** The desk, with the companies to which it is assigned on the selected day. */
  desk: Desk;
}

/**
 * Details and availability of a desk, with a button for booking it. For an office without a company, the button opens a
 * support request instead.
 */
export function PageBodyDesk({ desk }: PageBodyDeskProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { membership, organization, roleType, userRef } = useOrganizationContext();
  const { date, setDate, seats, setSeats } = useDayAndSeats();
  const { deskBookings, load } = useDeskBookings(date);
  useUnconfirmedPurchaseAlert(useDeskPurchaseDefinition());
  const place = { membership, organization, organizationId: organization.id };

  const unpaid = deskBookings.find(
    ({ deskRef, transaction, userOwner }) =>
      deskRef === desk.id && userOwner?.id === userRef && transaction?.money?.payment,
  );
  const payment = useCompletePayment({
    item: unpaid,
    refetch: async ({ id }: DeskBooking) =>
      (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking,
    cancel: ({ id }) => dispatch(fetchDeskBookingDelete({ deskBookingId: id })),
    successText: intl.formatMessage({ defaultMessage: 'Booking paid successfully.' }),
  });
  const seatsLeft = getDeskSeatsAvailable({ desk, deskBookings });
  // Seats of the viewer's own unpaid booking are still available to them, by completing the payment.
  const completePayment = seats > seatsLeft ? payment.complete : undefined;
  const seatsAvailable = completePayment
    ? getDeskSeatsAvailable({ desk, deskBookings: deskBookings.filter((booking) => booking !== unpaid) })
    : seatsLeft;
  const isDateValid = useClock((now) => getDayUnavailableReason(place, date, now) === undefined);
  const book = useRequireSignIn(() =>
    navigation.navigate('ModalOrganizationDeskBookingCreate', { ...place, dateObject: date, desk, seats }),
  );
  const contact = useRequireSignIn(() =>
    navigation.navigate('ModalOrganizationSupportTicketCreate', {
      ...place,
      ticketType: TICKET_TYPE_BOOKINGS,
      ticketDescription: intl.formatMessage(
        { defaultMessage: "I'm interested in {title} office." },
        { title: desk.title },
      ),
    }),
  );

  const isBookable = isDeskBookable({ desk, membership });
  const getButton = () => {
    if (completePayment)
      return (
        <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Complete Payment' })} onTap={completePayment} />
      );
    if (isBookable)
      return (
        <ButtonBigPrimary
          label={intl.formatMessage({ defaultMessage: 'Book' })}
          isDisabled={!isDateValid || !load.hasResponse || seats > seatsAvailable}
          onTap={book}
        />
      );
    if (!isDeskOfficeFree(desk) || !hasMembershipRoleSupportAccess(roleType, organization)) return null;
    return (
      <ButtonBigPrimary
        label={intl.formatMessage({
          id: 'utils-benefits-apply-button-type-contact',
          defaultMessage: 'Contact',
        })}
        onTap={contact}
      />
    );
  };
  const button = getButton();
  const foot = (
    <PageColumn>
      {isBookable && <BookingsLoadStatus {...load} />}
      {button && <ButtonBigWrapperWithPadding8>{button}</ButtonBigWrapperWithPadding8>}
    </PageColumn>
  );

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={foot}>
      <PageBodyScrollView>
        <PageColumn>
          <CoverImage url={desk.imageUrl} />
          <DeskDescription desk={desk} overview={getDeskOverview({ desk, intl, membership, organization })} />
          {isBookable && (
            <DeskAvailability
              desk={{ ...desk, seatsAvailable }}
              areBookingsLoaded={load.hasResponse}
              date={date}
              onDateChange={setDate}
              isDateValid={isDateValid}
              seats={seats}
              onSeatsChange={setSeats}
            />
          )}
        </PageColumn>
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}
