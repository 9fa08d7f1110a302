import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/dates/durations';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { UNCONFIRMED_REQUEST_ADD, UNCONFIRMED_REQUESTS_REMOVE } from '../actions/unconfirmedRequests';
import { defineSlice, SETTINGS_USER_REF_RESET } from '../defineSlice';
import { DRAFT_LIFETIME } from './draftsReducers';

/** After a day, the same request counts as a new one. Requests from a draft are kept as long as the draft. */
export const isUnconfirmedRequestCurrent = ({ date, draft }: UnconfirmedRequest) =>
  date > getServerTime() - (draft ? DRAFT_LIFETIME : DAY);

/**
 * Requests without a response. They are kept when the user closes the dialog or the app, because the server may have
 * processed them.
 */
export const unconfirmedRequestsReducers = defineSlice<{ unconfirmedRequests: UnconfirmedRequest[] }>({
  name: 'unconfirmedRequestsReducers',
  initial: { unconfirmedRequests: [] },
  // Not reset by a purge, which follows a crash. Otherwise the user could pay twice.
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
