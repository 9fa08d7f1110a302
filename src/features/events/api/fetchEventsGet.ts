import { createSnapshotPageThunk } from '@/data/api/createSnapshotPageThunk';
import { FETCH_EVENTS_GET_SUCCESS } from '@/data/store/actions/events';

export const fetchEventsGet = createSnapshotPageThunk('/events/v1.0', FETCH_EVENTS_GET_SUCCESS);
