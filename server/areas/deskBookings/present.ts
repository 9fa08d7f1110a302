import type { DeskBooking } from '@/data/records/deskBooking';
import type { RequestContext } from '../../access';
import { presentBooking } from '../../bookings';
import { presentOrganizationReference } from '../organizations/present';

export function presentDeskBooking(asking: RequestContext, booking: DeskBooking): DeskBooking {
  const desk = asking.data.desks.find(({ id }) => id === booking.deskRef);
  return {
    ...presentBooking(asking, booking),
    desk: desk && {
      title: desk.title,
      coverUrl: desk.coverUrl,
      organization: presentOrganizationReference(asking, desk.organizationRef),
    },
  };
}
