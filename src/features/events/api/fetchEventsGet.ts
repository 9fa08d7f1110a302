import { createSnapshotThunk } from '@/data/api/createSnapshotThunk';
import { FETCH_EVENTS_GET_SUCCESS } from '@/data/store/actions/events';

export const fetchEventsGet = createSnapshotThunk('/events/v1.0', FETCH_EVENTS_GET_SUCCESS);
