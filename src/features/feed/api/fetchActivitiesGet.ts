import { createSnapshotThunk } from '@/data/api/createSnapshotThunk';
import { FETCH_ACTIVITIES_GET_SUCCESS } from '@/data/store/actions/activities';

/** Fetches the posts of a location, or only those with a hashtag. */
export const fetchActivitiesGet = createSnapshotThunk('/activities/v1.0', FETCH_ACTIVITIES_GET_SUCCESS);
