import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/helpers/durations';
import type { Draft } from '@/data/records/draft';
import type { UnsavedText } from '@/data/records/unsavedText';
import {
  DRAFT_ARRIVED,
  DRAFT_DROP,
  DRAFT_KEEP,
  TEXT_CHANGED,
  TEXT_LEFT,
  TEXT_SAVED,
  TEXT_TYPED,
} from '../actions/drafts';
import { defineSlice } from '../defineSlice';
import { itemsFilterReducer } from '../lists';

interface DraftsState {
  drafts: Draft[];
  /** The key of the one that has arrived last: its form may be open. */
  arrived?: string;
  /** Those of fields without a button. */
  texts: UnsavedText[];
  /** The key of the text that somebody is typing. */
  typing?: string;
}

/** A dialog has its screen's id, see `getScreenId`. Nobody else gets to read what somebody has written. */
export const getDraftKey = (id: string, writer: string | undefined) => `${writer} ${id}`;

/** What nobody has come back to for so long is forgotten. */
const KEPT_FOR = 30 * DAY;

const keep = <Kept extends { key: string; date: number }>(list: Kept[], kept: Kept): Kept[] => [
  ...list.filter(({ key, date }) => key !== kept.key && date > getServerTime() - KEPT_FOR),
  kept,
];

const drop = <Kept extends { key: string }>(list: Kept[], key: string): Kept[] =>
  itemsFilterReducer(list, (kept) => kept.key !== key);

const change = (texts: UnsavedText[], key: string | undefined, changes: Partial<UnsavedText>) =>
  texts.some((text) => text.key === key)
    ? texts.map((text) => (text.key === key ? { ...text, ...changes } : text))
    : texts;

/** What people are writing. It outlives its form, and the app. */
export const draftsReducers = defineSlice<DraftsState>({
  name: 'draftsReducers',
  initial: { drafts: [], texts: [] },
  transient: ['arrived', 'typing'],
  deviceOnly: { drafts: { key: 'key', owner: 'userRef' }, texts: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(DRAFT_KEEP, ({ drafts }, { draft }) => ({ drafts: keep(drafts, draft), arrived: undefined }));
    on(DRAFT_DROP, ({ drafts }, { key }) => ({ drafts: drop(drafts, key) }));
    on(DRAFT_ARRIVED, ({ drafts }, { key }) => ({ drafts: drop(drafts, key), arrived: key }));
    on(TEXT_TYPED, ({ texts }, { text }) => ({ texts: keep(texts, text), typing: text.key }));
    on(TEXT_LEFT, ({ texts }, { key }) => ({ texts: change(texts, key, { isRefused: false }), typing: undefined }));
    on(TEXT_CHANGED, ({ texts }, { key, changes }) => ({ texts: change(texts, key, changes) }));
    on(TEXT_SAVED, ({ texts }, { key }) => ({ texts: drop(texts, key) }));
  },
});
