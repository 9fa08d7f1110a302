import { searchCall } from '@/data/api/searchCall';
import { FETCH_ACTIVITIES_GET_SUCCESS } from '@/data/store/actions/activities';

/** The posts of a location, or those with a hashtag. */
export const fetchActivitiesGet = searchCall('/activities/v1.0', FETCH_ACTIVITIES_GET_SUCCESS);
