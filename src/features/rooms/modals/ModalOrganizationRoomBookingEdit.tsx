import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { isOutcomeUnknown } from '@/data/api/apiError';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { isPriceNon0Valid, isPriceValid } from '@/data/forms/validation';
import { useNow } from '@/data/hooks/useClock';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { BookingMemoInput } from '@/features/bookings/sections/BookingMemoInput';
import { SectionBookingOwner } from '@/features/bookings/sections/SectionBookingOwner';
import { getPriceChangedError } from '@/features/payments/rules/paymentDetails';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { editRoomBooking } from '../api/editRoomBooking';
import { fetchRoomPriceGet } from '../api/fetchRoomPriceGet';
import { displayAlertSuccessBookingEdit } from '../rules/bookingChanges';
import { isRoomBookingDateDisabled } from '../rules/bookingDays';
import { getBookingFormValues, getLockedTimes } from '../rules/bookingEdit';
import { getEditablePriceField, getPriceChangeNotice, getPriceEstimate } from '../rules/bookingEditPrice';
import { getAttendeeCandidates, getInviteeOptions } from '../rules/bookingPeople';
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

function ModalOrganizationRoomBookingEdit({ route }: ModalProps<BookingToEdit>) {
  const { booking, membership, organization, room } = route.params;
  const { userOwner } = booking;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const members = useMemberships(organization.id);
  const { memberships } = members;
  const isAdmin = isMembershipRoleTypeAdmin(membership?.roleType);
  const locks = getLockedTimes({ booking, membership, now: useNow(), organization, room, userRef });
  const price = isAdmin && !locks.isOver ? getEditablePriceField(booking) : undefined;

  const {
    response: hourlyPrice,
    error: priceError,
    isLoading: isPriceLoading,
    reload: reloadPrice,
  } = useLatestResponse(fetchRoomPriceGet, userOwner && { roomId: booking.roomRef, userRef: userOwner.id });
  const getEstimate = (times: BookingRange) =>
    locks.isOver || locks.isLengthLocked ? {} : getPriceEstimate(hourlyPrice, times);

  const initial = getBookingFormValues(booking);
  const { form, submit } = useRecordForm({
    record: initial,
    initialValues: initial,
    // Only validate fields that the user can edit.
    validators: {
      priceCredits: (text) => price?.name !== 'priceCredits' || isPriceNon0Valid(text),
      priceMoney: (text) => price?.name !== 'priceMoney' || isPriceValid(text),
      range: ({ from }) =>
        locks.isStartLocked || !isRoomBookingDateDisabled({ membership, organization, timestamp: from }),
    },
    getFields: (values) => values,
    save: async (edit) => {
      const changed = await dispatch(editRoomBooking({ bookingId: booking.id, isAdmin, getEstimate, ...edit })).catch(
        async (error) => {
          throw await getPriceChangedError(error, hourlyPrice, reloadPrice);
        },
      );
      displayAlertSuccessBookingEdit({ ...changed, intl });
      return { booking: changed.bookingUpdated };
    },
  });
  const { attendees, range } = form.values;
  const rangeField = form.getFieldProps('range');
  const estimate = getEstimate(range);
  // Users must see what a new time costs before they can save it.
  const hasPriceChange = !locks.isOver && !locks.isLengthLocked && !isDeepEqual(range, initial.range);
  const isPriceMissing = !hourlyPrice && (isPriceLoading || (priceError !== undefined && isOutcomeUnknown(priceError)));
  const textPrice = price ? undefined : getPriceChangeNotice({ booking, estimate, intl });

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Edit booking' })}
      form={form}
      submit={submit}
      isReady={!(hasPriceChange && isPriceMissing)}
    >
      <BookingTitleInput {...form.getFieldProps('title')} />
      <SectionBookingTimeChange
        booking={booking}
        membership={membership}
        organization={organization}
        room={room}
        locks={locks}
        range={range}
        isDayValid={rangeField.isValid}
        textPrice={textPrice}
        onChange={(changed) => {
          rangeField.onChange(changed);
          // Show immediately that the location is closed on the selected day.
          rangeField.onBlur();
        }}
      />
      <SectionBookingOwner user={userOwner} />
      <MultiselectInvitees
        invitees={getInviteeOptions({
          booker: memberships.find(({ user }) => user?.id === userOwner?.id),
          candidates: getAttendeeCandidates({ booking, membership, memberships }),
          intl,
          membership,
          organization,
        })}
        members={members}
        selected={attendees}
        onSelect={form.getFieldProps('attendees').onChange}
      />
      <BookingMemoInput {...form.getFieldProps('memo')} />
      <SectionBookingPriceChange
        booking={booking}
        price={price}
        estimate={estimate}
        field={form.getFieldProps(price?.name ?? 'priceMoney')}
        textPrice={textPrice}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationRoomBookingEdit);
