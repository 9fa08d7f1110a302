import { useIntl } from 'react-intl';
import { hasMembershipRoleSupportAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { TICKET_TYPE_BOOKINGS } from '@/data/records/ticket';
import { useAppDispatch } from '@/data/store/hooks';
import { BookingsLoad } from '@/features/bookings/sections/BookingsLoad';
import { usePaymentCompletion } from '@/features/payments/checkout/usePaymentCompletion';
import { useUnheardOrders } from '@/features/payments/checkout/useUnheardOrders';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { Cover } from '@/ui/images/Cover';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageColumn } from '@/ui/pages/PageColumn';
import { fetchDeskBookingDelete } from '../api/fetchDeskBookingDelete';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { getDeskDayRefusal } from '../rules/deskDay';
import { getDeskOverview, isDeskBookable } from '../rules/deskOverview';
import { getDeskSeatsAvailable } from '../rules/deskSeats';
import { isDeskOfficeFree } from '../rules/isDeskOfficeFree';
import { DeskAvailability } from './DeskAvailability';
import { DeskDescription } from './DeskDescription';
import { useDeskBookings } from './useDeskBookings';
import { useDeskOrders } from './useDeskOrders';
import { useDeskPlan } from './useDeskPlan';

interface PageBodyDeskProps {
  /** As it is on the day of the page. */
  desk: Desk;
}

/** What a desk is like, whether it is free, and the way to book it. An office to let leads to the administrators. */
export function PageBodyDesk({ desk }: PageBodyDeskProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { membership, organization, roleType, userRef } = usePlace();
  const { date, setDate, seats, setSeats } = useDeskPlan();
  const { deskBookings, load } = useDeskBookings(date);
  useUnheardOrders(useDeskOrders());
  const place = { membership, organization, organizationId: organization.id };

  const unpaid = deskBookings.find(
    ({ deskRef, transaction, userOwner }) =>
      deskRef === desk.id && userOwner?.id === userRef && transaction?.money?.payment,
  );
  const payment = usePaymentCompletion({
    item: unpaid,
    read: async ({ id }: DeskBooking) =>
      (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking,
    cancel: ({ id }) => dispatch(fetchDeskBookingDelete({ deskBookingId: id })),
    successText: intl.formatMessage({ defaultMessage: 'Booking paid successfully.' }),
  });
  const seatsLeft = getDeskSeatsAvailable({ desk, deskBookings });
  // What waits for the viewer's own payment is still theirs to take.
  const completePayment = seats > seatsLeft ? payment.complete : undefined;
  const seatsAvailable = completePayment
    ? getDeskSeatsAvailable({ desk, deskBookings: deskBookings.filter((booking) => booking !== unpaid) })
    : seatsLeft;
  const isDateValid = useClock((now) => getDeskDayRefusal(place, date, now) === undefined);
  const book = useSignInGate(() =>
    navigation.navigate('ModalOrganizationDeskBookingCreate', { ...place, dateObject: date, desk, seats }),
  );
  const contact = useSignInGate(() =>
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
          isDisabled={!isDateValid || !load.isKnown || seats > seatsAvailable}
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
      {isBookable && <BookingsLoad {...load} />}
      {button && <ButtonBigWrapperWithPadding8>{button}</ButtonBigWrapperWithPadding8>}
    </PageColumn>
  );

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} foot={foot}>
      <PageBodyScrollView>
        <PageColumn>
          <Cover url={desk.imageUrl} />
          <DeskDescription desk={desk} overview={getDeskOverview({ desk, intl, membership, organization })} />
          {isBookable && (
            <DeskAvailability
              desk={{ ...desk, seatsAvailable }}
              isKnown={load.isKnown}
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
