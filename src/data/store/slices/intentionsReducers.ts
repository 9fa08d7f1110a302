import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/helpers/durations';
import type { Intention } from '@/data/records/intention';
import { INTENTION_START, INTENTIONS_END } from '../actions/intentions';
import { defineSlice, SETTINGS_USER_REF_RESET } from '../defineSlice';
import { DRAFTS_KEPT_FOR } from './draftsReducers';

/** After a day nobody goes on with what they wanted: the same wish is a new one. What they have written waits for longer. */
export const isIntentionCurrent = ({ date, draft }: Intention) =>
  date > getServerTime() - (draft ? DRAFTS_KEPT_FOR : DAY);

/** What was sent and has no answer yet. It outlives the dialog and the app, since the server may have done it. */
export const intentionsReducers = defineSlice<{ intentions: Intention[] }>({
  name: 'intentionsReducers',
  initial: { intentions: [] },
  // A purge, too, leaves them: nobody pays twice because the app has crashed.
  emptiedBy: [SETTINGS_USER_REF_RESET],
  deviceOnly: { intentions: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(INTENTION_START, ({ intentions }, { intention }) => ({
      intentions: [...intentions.filter((each) => isIntentionCurrent(each) && each.key !== intention.key), intention],
    }));
    on(INTENTIONS_END, ({ intentions }, { keys }) => ({
      intentions: intentions.filter(({ key }) => !keys.includes(key)),
    }));
  },
});
