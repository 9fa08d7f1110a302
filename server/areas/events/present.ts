import type { EventUser } from '@/data/records/eventUser';
import type { Asking } from '../../access';
import { presentUser } from '../../people';
import { pickOrganization } from '../organizations/present';

export function presentEventUser(asking: Asking, eventUser: EventUser): EventUser {
  const event = asking.data.events.find(({ id }) => id === eventUser.eventRef);
  const user = presentUser(asking, eventUser.userRef);
  return {
    ...eventUser,
    user,
    userOwner: user,
    event: event && { ...event, organization: pickOrganization(asking, event.organizationRef) },
  };
}
