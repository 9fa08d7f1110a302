import { allowAdministrator, findOrganization } from '../../access';
import type { Area } from '../../api';

/** The calendars outside that bookings can be copied to. */
export const calls: Area = ({ get }) => {
  get('/integrations/google/v1.0/calendars', (call) => {
    allowAdministrator(call, findOrganization(call, call.query.organizationRef).id);
    return {
      calendars: [
        { id: 'rooms@example.com', title: 'Meeting rooms' },
        { id: 'studio@example.com', title: 'Studio' },
      ],
    };
  });
};
