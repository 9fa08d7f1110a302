import { useIntl } from 'react-intl';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { alertSuccess } from '@/data/errors/errors';
import { useNow } from '@/data/hooks/useClock';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { getClosedDayText } from '@/features/bookings/rules/closedDayText';
import { BookingDatePicker } from '@/features/bookings/sections/BookingDatePicker';
import { BookingMemoInput } from '@/features/bookings/sections/BookingMemoInput';
import { SectionBookingOwner } from '@/features/bookings/sections/SectionBookingOwner';
import { SectionPaymentDetails } from '@/features/payments/sections/SectionPaymentDetails';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editDeskBooking } from '../api/editDeskBooking';
import { getDayUnavailableReason } from '../rules/dayUnavailableReason';

interface BookingToEdit {
  deskBooking: DeskBooking;
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
}

/** Form for moving a desk booking to another day. The seats and price can't be changed. */
function ModalOrganizationDeskBookingEdit({ route }: ModalProps<BookingToEdit>) {
  const { deskBooking, membership, organization } = route.params;
  const { billItem, desk, id, memo, paymentType, seats, startDate, transaction, userOwner } = deskBooking;
  const { timezoneId } = organization;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const initial = { date: getDateObjectFromInTimezone({ date: startDate, timezoneId }), memo: memo ?? '' };
  const now = useNow();
  const { form, submit } = useRecordForm({
    record: deskBooking,
    initialValues: initial,
    validators: {
      // The current date stays valid, even if it could no longer be booked.
      date: (date) =>
        isDeepEqual(date, initial.date) || !getDayUnavailableReason({ membership, organization }, date, now),
    },
    getFields: (values) => ({
      startDate: new Date(getDateStartInTimezone({ dateObject: values.date, timezoneId })).toISOString(),
      memo: values.memo,
    }),
    save: async (edit) => {
      const saved = await dispatch(editDeskBooking({ deskBookingId: id, ...edit }));
      alertSuccess({
        text: intl.formatMessage({ id: 'suite-alerts-success-booking-edit', defaultMessage: 'Booking changed.' }),
      });
      return saved;
    },
  });
  const date = form.getFieldProps('date');

  return (
    <ModalForm
      title={intl.formatMessage({
        id: 'suite-modal-organization-desks-booking-edit-title',
        defaultMessage: 'Edit Booking',
      })}
      form={form}
      submit={submit}
    >
      <SectionGroup header={desk?.title} footerError={!date.isValid && getClosedDayText(intl)}>
        <BookingDatePicker
          date={date.value}
          period={organization.deskBookingPeriod}
          onChange={(day) => {
            date.onChange(day);
            // Show immediately that the location is closed on the selected day.
            date.onBlur();
          }}
        />
      </SectionGroup>
      <SectionGroup>
        <ListItemLabelValue
          iconLeftNameAndroid="event-seat"
          label={intl.formatMessage({
            id: 'suite-modal-organization-desks-booking-create-section-seats',
            defaultMessage: 'Seats',
          })}
          value={seats}
        />
      </SectionGroup>
      <SectionBookingOwner user={userOwner} />
      <BookingMemoInput {...form.getFieldProps('memo')} />
      <SectionPaymentDetails billItem={billItem} paymentType={paymentType} transaction={transaction} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationDeskBookingEdit);
