import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import { assertAdministrator, findOrganization } from '../../access';
import type { AddAreaRoutes } from '../../api';

/** External calendars to which bookings can be copied. */
export const addRoutes: AddAreaRoutes = ({ get }) => {
  get('/integrations/google/v1.0/calendars', (call) => {
    const { id, googleConnectionStatus } = findOrganization(call, call.query.organizationRef);
    assertAdministrator(call, id);
    if (googleConnectionStatus !== INTEGRATION_CONNECTION_STATUS_CONNECTED) return { calendars: [] };
    return {
      calendars: [
        { id: 'rooms@example.com', title: 'Meeting rooms' },
        { id: 'studio@example.com', title: 'Studio' },
      ],
    };
  });
};
