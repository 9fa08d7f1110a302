import type { DeskBooking } from '@/data/records/deskBooking';
import type { RequestContext } from '../../access';
import { serializeBooking } from '../../bookings';
import { serializeOrganizationReference } from '../organizations/serialize';

export function serializeDeskBooking(context: RequestContext, booking: DeskBooking): DeskBooking {
  const desk = context.data.desks.find(({ id }) => id === booking.deskRef);
  return {
    ...serializeBooking(context, booking),
    desk: desk && {
      title: desk.title,
      coverUrl: desk.coverUrl,
      organization: serializeOrganizationReference(context, desk.organizationRef),
    },
  };
}
