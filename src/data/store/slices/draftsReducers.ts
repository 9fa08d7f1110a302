import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/helpers/durations';
import type { Draft } from '@/data/records/draft';
import { getAccountId, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import type { UnsavedField } from '@/data/records/unsavedField';
import {
  DRAFT_DROP,
  DRAFT_KEEP,
  FIELD_LEFT,
  FIELD_REFUSED,
  FIELD_TYPED,
  FIELD_UNCHANGED,
  FIELDS_CHANGED,
  FIELDS_SAVED,
  FIELDS_SENT,
} from '../actions/drafts';
import { integrationActions } from '../actions/integrations';
import { INTENTION_START, INTENTIONS_END } from '../actions/intentions';
import { defineSlice, SETTINGS_USER_REF_LOGGED_IN } from '../defineSlice';
import { itemsChangeReducer, itemsFilterReducer } from '../lists';

interface DraftsState {
  drafts: Draft[];
  /** Changes of fields without a save button, the latest last. */
  fields: UnsavedField[];
  /** Key of the field that the user is typing in. */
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

/** Continues with the value that the user has chosen while `saved` was in flight, if any. */
const confirm = (fields: UnsavedField[], saved: UnsavedField): UnsavedField[] => {
  const latest = fields.find(({ key }) => key === saved.key);
  if (!latest || Object.is(latest.value, saved.value)) return drop(fields, saved.key);
  const opened = latest.opened === undefined ? undefined : String(saved.value);
  return change(fields, saved.key, { opened, isSent: false });
};

/** Rejected texts stay for the user to correct. Other fields change back. */
const refuse = (
  fields: UnsavedField[],
  { key, value, opened, isSent }: UnsavedField,
  merged?: Partial<UnsavedField>,
): UnsavedField[] => {
  const latest = fields.find((field) => field.key === key);
  if (!latest || !Object.is(latest.value, value)) return fields;
  if (merged) return change(fields, key, { ...merged, isSent: false });
  return opened === undefined ? drop(fields, key) : change(fields, key, { isRefused: true, isSent });
};

/** What people are writing. It outlives its form, and the app. */
export const draftsReducers = defineSlice<DraftsState>({
  name: 'draftsReducers',
  initial: { drafts: [], fields: [] },
  transient: ['typing'],
  deviceOnly: { drafts: { key: 'key', owner: 'userRef' }, fields: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(DRAFT_KEEP, ({ drafts }, { draft }) => ({ drafts: keep(drafts, draft) }));
    on(DRAFT_DROP, ({ drafts }, { key }) => ({ drafts: drop(drafts, key) }));
    on(INTENTION_START, ({ drafts }, { intention: { draft, key: sent } }) => ({
      drafts: change(drafts, draft, { sent }),
    }));
    on(INTENTIONS_END, ({ drafts }, { keys, isMade }) => ({
      drafts: itemsFilterReducer(drafts, ({ sent = '' }) => !isMade || !keys.includes(sent)),
    }));
    // A guest who signs in while writing goes on with that. Whose session had ended was refused for that alone.
    on(SETTINGS_USER_REF_LOGGED_IN, ({ drafts, fields }, { userRef }) => ({
      drafts: itemsChangeReducer(drafts, (draft) => ({ ...draft, userRef: draft.userRef ?? userRef })),
      fields: itemsChangeReducer(fields, (field) => ({ ...field, isRefused: false })),
    }));

    on(FIELD_TYPED, ({ fields }, { field }) => ({ fields: keep(fields, field), typing: field.key }));
    on(FIELD_LEFT, ({ fields }, { key }) => ({ fields: change(fields, key, { isRefused: false }), typing: undefined }));
    on(FIELD_UNCHANGED, ({ fields }, { key }) => ({ fields: drop(fields, key) }));
    on(FIELDS_CHANGED, ({ fields }, { fields: changed }) => ({ fields: changed.reduce(keep, fields) }));
    on(FIELDS_SENT, ({ fields }, { fields: sent }) => ({
      fields: sent.reduce((list, { key }) => change(list, key, { isSent: true }), fields),
    }));
    on(FIELDS_SAVED, ({ fields }, { fields: saved }) => ({ fields: saved.reduce(confirm, fields) }));
    for (const service of INTEGRATION_SERVICES)
      on(integrationActions[service].disconnect, ({ fields }, { meta }) => ({
        fields: itemsFilterReducer(fields, ({ id }) => id !== getAccountId(service, meta.organizationId)),
      }));
    on(FIELD_REFUSED, ({ fields }, { field, merged }) => ({ fields: refuse(fields, field, merged) }));
  },
});
