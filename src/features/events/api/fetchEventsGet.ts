import { searchCall } from '@/data/api/searchCall';
import { FETCH_EVENTS_GET_SUCCESS } from '@/data/store/actions/events';

export const fetchEventsGet = searchCall('/events/v1.0', FETCH_EVENTS_GET_SUCCESS);
