import { useIntl } from 'react-intl';
import { getInterval } from '@/data/dates/intervals';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { DeskBooking } from '@/data/records/deskBooking';
import { displayResourceLocation, displaySeatsLabel } from '@/data/records/resources';
import {
  getUserHasBookingPaymentPermission,
  getUserHasBookingPrivateInfoPermission,
} from '@/features/bookings/rules/permissions';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { SectionBookingPaymentStatus } from '@/features/bookings/sections/SectionBookingPaymentStatus';
import { SectionBookingPeople } from '@/features/bookings/sections/SectionBookingPeople';
import { SectionBookingSummary } from '@/features/bookings/sections/SectionBookingSummary';
import { useViewerMemberships } from '@/features/bookings/sections/useViewerMemberships';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface DeskBookingDetailsProps {
  booking: DeskBooking;
  /** Opens the payment page of the gateway. Undefined if the booking is paid. */
  onPaymentComplete?: () => void;
}

/** Details of a booking, as far as the viewer has permission to see them. */
export function DeskBookingDetails({ booking, onPaymentComplete }: DeskBookingDetailsProps) {
  const { deleteDate, desk, memo, seats } = booking;
  const intl = useIntl();
  const now = useNow();
  const { organization } = useOrganizationContext();
  const viewed = { booking, ...useViewerMemberships() };
  return (
    <>
      <SectionBookingSummary
        iconName="event-seat"
        title={displaySeatsLabel({ intl, seats })}
        place={displayResourceLocation(desk)}
        time={getInterval({ ...booking, intl, now, timezoneId: organization.timezoneId })}
        memo={getUserHasBookingPrivateInfoPermission(viewed) && memo}
      />
      <SectionBookingPeople booking={booking} />
      {getUserHasBookingPaymentPermission(viewed) && (
        <SectionBookingPaymentStatus booking={booking} onPaymentComplete={onPaymentComplete} />
      )}
      {deleteDate && <SectionGroup footer={<CancelNotice kind="booking" record={booking} />} />}
    </>
  );
}
