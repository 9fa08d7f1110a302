import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { applyEdits, getEdits } from '@/data/helpers/edits';
import { isPriceNon0Valid, isPriceValid } from '@/data/helpers/validation';
import { useNow } from '@/data/hooks/useClock';
import { useForm } from '@/data/hooks/useForm';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { useMemberships } from '@/data/hooks/useMemberships';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { BookingMemoInput } from '@/features/bookings/sections/BookingMemoInput';
import { SectionBookingOwner } from '@/features/bookings/sections/SectionBookingOwner';
import { getPriceRefusal } from '@/features/payments/rules/orderPayment';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingUpdate } from '../api/fetchBookingUpdate';
import { fetchRoomPriceGet } from '../api/fetchRoomPriceGet';
import { displayAlertSuccessBookingEdit } from '../rules/bookingChanges';
import { isRoomBookingDateDisabled } from '../rules/bookingDays';
import { getBookingEdits, getBookingLocks, getBookingUpdate } from '../rules/bookingEdit';
import { getEditablePrice, getPriceEstimate } from '../rules/bookingEditPrice';
import { getCandidates, getInvitees } from '../rules/bookingPeople';
import type { BookingRange } from '../rules/bookingRange';
import { BookingTitleInput } from '../sections/BookingTitleInput';
import { MultiselectInvitees } from '../sections/MultiselectInvitees';
import { SectionBookingPriceChange } from '../sections/SectionBookingPriceChange';
import { SectionBookingTimeChange } from '../sections/SectionBookingTimeChange';

interface BookingToEdit {
  booking: RoomBooking;
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  organizationId: string;
  room: Room;
}

/** Changes a booking as it was when the dialog opened. */
function ModalOrganizationRoomBookingEdit({ route }: ModalProps<BookingToEdit>) {
  const { booking, membership, organization, room } = route.params;
  const { userOwner } = booking;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const userRef = useSelectorUserRef();
  const { memberships } = useMemberships(organization.id);
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const locks = getBookingLocks({ booking, membership, now: useNow(), organization, room, userRef });
  const price = isAdmin && !locks.isOver ? getEditablePrice(booking) : undefined;

  const initial = getBookingEdits(booking);
  const form = useForm({
    values: initial,
    // What the viewer can't change is not judged.
    checks: {
      priceCredits: (text) => price?.name !== 'priceCredits' || isPriceNon0Valid(text),
      priceMoney: (text) => price?.name !== 'priceMoney' || isPriceValid(text),
      range: ({ from }) =>
        locks.isStartLocked || !isRoomBookingDateDisabled({ membership, organization, timestamp: from }),
    },
  });
  const { attendees, range } = form.values;
  const rangeField = form.field('range');

  const { answer: hourlyPrice, reload: reloadPrice } = useLatestAnswer(
    fetchRoomPriceGet,
    userOwner && { roomId: booking.roomRef, userRef: userOwner.id },
  );
  const getEstimate = (times: BookingRange) =>
    locks.isOver || locks.isLengthLocked ? {} : getPriceEstimate(hourlyPrice, times);

  const submit = useSubmit(
    async () => {
      const { roomBooking: latest } = (await dispatch(fetchBookingGet({ bookingId: booking.id }))).payload;
      const current = getBookingEdits(latest);
      const edits = { ...current, ...applyEdits(current, getEdits(form.values, initial)) };
      const update = getBookingUpdate(latest, edits, { estimate: getEstimate(edits.range), isAdmin });
      const { payload } = await dispatch(fetchBookingUpdate(update)).catch(async (error) => {
        throw await getPriceRefusal(error, hourlyPrice, reloadPrice);
      });
      displayAlertSuccessBookingEdit({ bookingOld: latest, bookingUpdated: payload.roomBooking, intl });
    },
    { onSuccess: close },
  );

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit booking' })} form={form} submit={submit}>
      <BookingTitleInput {...form.field('title')} />
      <SectionBookingTimeChange
        booking={booking}
        membership={membership}
        organization={organization}
        room={room}
        locks={locks}
        range={range}
        isDayValid={rangeField.isValid}
        onChange={(changed) => {
          rangeField.onChange(changed);
          // A closed day shows at once.
          rangeField.onBlur();
        }}
      />
      <SectionBookingOwner user={userOwner} />
      <MultiselectInvitees
        invitees={getInvitees({
          booker: memberships.find(({ user }) => user?.id === userOwner?.id),
          candidates: getCandidates({ booking, membership, memberships }),
          intl,
          membership,
          organization,
        })}
        selected={attendees}
        onSelect={form.field('attendees').onChange}
        isDisabled={submit.isSubmitting}
      />
      <BookingMemoInput {...form.field('memo')} />
      <SectionBookingPriceChange
        booking={booking}
        price={price}
        estimate={getEstimate(range)}
        field={{ ...form.field(price?.name ?? 'priceMoney'), isDisabled: submit.isSubmitting }}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationRoomBookingEdit);
