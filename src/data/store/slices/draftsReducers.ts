import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/helpers/durations';
import type { Draft } from '@/data/records/draft';
import { DRAFT_DROP, DRAFT_KEEP } from '../actions/drafts';
import { defineSlice } from '../defineSlice';
import { itemsFilterReducer } from '../lists';

/** Forms that nobody has come back to for so long are forgotten. */
const KEPT_FOR = 30 * DAY;

/** What people are writing. It outlives its form, and the app. */
export const draftsReducers = defineSlice<{ drafts: Draft[] }>({
  name: 'draftsReducers',
  initial: { drafts: [] },
  deviceOnly: { drafts: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(DRAFT_KEEP, ({ drafts }, { draft }) => ({
      drafts: [...drafts.filter(({ key, date }) => key !== draft.key && date > getServerTime() - KEPT_FOR), draft],
    }));
    on(DRAFT_DROP, ({ drafts }, { key }) => ({ drafts: itemsFilterReducer(drafts, (draft) => draft.key !== key) }));
  },
});
