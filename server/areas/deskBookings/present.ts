import type { DeskBooking } from '@/data/records/deskBooking';
import type { Asking } from '../../access';
import { presentBooking } from '../../bookings';
import { pickOrganization } from '../organizations/present';

export function presentDeskBooking(asking: Asking, booking: DeskBooking): DeskBooking {
  const desk = asking.data.desks.find(({ id }) => id === booking.deskRef);
  return {
    ...presentBooking(asking, booking),
    desk: desk && {
      title: desk.title,
      coverUrl: desk.coverUrl,
      organization: pickOrganization(asking, desk.organizationRef),
    },
  };
}
