import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/dates/durations';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { UNCONFIRMED_REQUEST_ADD, UNCONFIRMED_REQUESTS_REMOVE } from '../actions/unconfirmedRequests';
import { defineSlice, SETTINGS_USER_REF_RESET } from '../defineSlice';
import { DRAFT_LIFETIME } from './draftsReducers';

/** After a day nobody goes on with what they wanted: the same wish is a new one. What they have written waits for longer. */
export const isUnconfirmedRequestCurrent = ({ date, draft }: UnconfirmedRequest) =>
  date > getServerTime() - (draft ? DRAFT_LIFETIME : DAY);

/** What was sent and has no answer yet. It outlives the dialog and the app, since the server may have done it. */
export const unconfirmedRequestsReducers = defineSlice<{ unconfirmedRequests: UnconfirmedRequest[] }>({
  name: 'unconfirmedRequestsReducers',
  initial: { unconfirmedRequests: [] },
  // A purge, too, leaves them: nobody pays twice because the app has crashed.
  resetBy: [SETTINGS_USER_REF_RESET],
  deviceOnly: { unconfirmedRequests: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(UNCONFIRMED_REQUEST_ADD, ({ unconfirmedRequests }, { unconfirmedRequest }) => ({
      unconfirmedRequests: [
        ...unconfirmedRequests.filter(
          (each) => isUnconfirmedRequestCurrent(each) && each.key !== unconfirmedRequest.key,
        ),
        unconfirmedRequest,
      ],
    }));
    on(UNCONFIRMED_REQUESTS_REMOVE, ({ unconfirmedRequests }, { keys }) => ({
      unconfirmedRequests: unconfirmedRequests.filter(({ key }) => !keys.includes(key)),
    }));
  },
});
