import { createSnapshotPageThunk } from '@/data/api/createSnapshotPageThunk';
import { FETCH_ACTIVITIES_GET_SUCCESS } from '@/data/store/actions/activities';

/** Fetches the posts of a location, or only those with a hashtag. */
export const fetchActivitiesGet = createSnapshotPageThunk('/activities/v1.0', FETCH_ACTIVITIES_GET_SUCCESS);
