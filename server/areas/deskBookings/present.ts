import type { DeskBooking } from '@/data/records/deskBooking';
import type { RequestContext } from '../../access';
import { presentBooking } from '../../bookings';
import { presentOrganizationReference } from '../organizations/present';

export function presentDeskBooking(context: RequestContext, booking: DeskBooking): DeskBooking {
  const desk = context.data.desks.find(({ id }) => id === booking.deskRef);
  return {
    ...presentBooking(context, booking),
    desk: desk && {
      title: desk.title,
      coverUrl: desk.coverUrl,
      organization: presentOrganizationReference(context, desk.organizationRef),
    },
  };
}
