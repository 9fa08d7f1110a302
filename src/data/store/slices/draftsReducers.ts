import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/helpers/durations';
import type { Draft } from '@/data/records/draft';
import type { UnsavedText } from '@/data/records/unsavedText';
import { DRAFT_DROP, DRAFT_KEEP, TEXT_CHANGED, TEXT_LEFT, TEXT_SAVED, TEXT_TYPED } from '../actions/drafts';
import { INTENTION_START, INTENTIONS_END } from '../actions/intentions';
import { defineSlice, SETTINGS_USER_REF_LOGGED_IN } from '../defineSlice';
import { itemsChangeReducer, itemsFilterReducer } from '../lists';

interface DraftsState {
  drafts: Draft[];
  /** Those of fields without a button. */
  texts: UnsavedText[];
  /** The key of the text that somebody is typing. */
  typing?: string;
}

/** What nobody has come back to for so long is forgotten. */
export const DRAFTS_KEPT_FOR = 30 * DAY;

const keep = <Kept extends { key: string; date: number }>(list: Kept[], kept: Kept): Kept[] => [
  ...list.filter(({ key, date }) => key !== kept.key && date > getServerTime() - DRAFTS_KEPT_FOR),
  kept,
];

const drop = <Kept extends { key: string }>(list: Kept[], key: string): Kept[] =>
  itemsFilterReducer(list, (kept) => kept.key !== key);

const change = <Kept extends { key: string }>(list: Kept[], key: string | undefined, changes: Partial<Kept>): Kept[] =>
  list.some((kept) => kept.key === key)
    ? list.map((kept) => (kept.key === key ? { ...kept, ...changes } : kept))
    : list;

/** What people are writing. It outlives its form, and the app. */
export const draftsReducers = defineSlice<DraftsState>({
  name: 'draftsReducers',
  initial: { drafts: [], texts: [] },
  transient: ['typing'],
  deviceOnly: { drafts: { key: 'key', owner: 'userRef' }, texts: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(DRAFT_KEEP, ({ drafts }, { draft }) => ({ drafts: keep(drafts, draft) }));
    on(DRAFT_DROP, ({ drafts }, { key }) => ({ drafts: drop(drafts, key) }));
    on(INTENTION_START, ({ drafts }, { intention: { draft, key: sent } }) => ({
      drafts: change(drafts, draft, { sent }),
    }));
    on(INTENTIONS_END, ({ drafts }, { keys, isMade }) => ({
      drafts: itemsFilterReducer(drafts, ({ sent = '' }) => !isMade || !keys.includes(sent)),
    }));
    on(TEXT_TYPED, ({ texts }, { text }) => ({ texts: keep(texts, text), typing: text.key }));
    on(TEXT_LEFT, ({ texts }, { key }) => ({ texts: change(texts, key, { isRefused: false }), typing: undefined }));
    // A guest who signs in while writing goes on with that. Whose session had ended was refused for that alone.
    on(SETTINGS_USER_REF_LOGGED_IN, ({ drafts, texts }, { userRef }) => ({
      drafts: itemsChangeReducer(drafts, (draft) => ({ ...draft, userRef: draft.userRef ?? userRef })),
      texts: itemsChangeReducer(texts, (text) => ({ ...text, isRefused: false })),
    }));
    on(TEXT_CHANGED, ({ texts }, { key, changes }) => ({ texts: change(texts, key, changes) }));
    on(TEXT_SAVED, ({ texts }, { key }) => ({ texts: drop(texts, key) }));
  },
});
