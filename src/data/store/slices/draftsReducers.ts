import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/dates/durations';
import type { Draft } from '@/data/records/draft';
import { getAccountId, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import type { UnsavedField } from '@/data/records/unsavedField';
import {
  DRAFT_DELETE,
  DRAFT_SAVE,
  FIELD_LEFT,
  FIELD_REJECTED,
  FIELD_TYPED,
  FIELD_UNCHANGED,
  FIELDS_CHANGED,
  FIELDS_SAVED,
  FIELDS_SENT,
} from '../actions/drafts';
import { integrationActions } from '../actions/integrations';
import { UNCONFIRMED_REQUEST_ADD, UNCONFIRMED_REQUESTS_REMOVE } from '../actions/unconfirmedRequests';
import { defineSlice, SETTINGS_USER_REF_LOGGED_IN } from '../defineSlice';
import { filterItems, updateItems } from '../lists';

interface DraftsState {
  drafts: Draft[];
  /** Changes of fields without a save button, the latest last. */
  fields: UnsavedField[];
  /** Key of the field that the user is typing in. */
  typing?: string;
}

/** Drafts that the user hasn't changed for this long are deleted. */
export const DRAFT_LIFETIME = 30 * DAY;

const saveByKey = <Kept extends { key: string; date: number }>(list: Kept[], kept: Kept): Kept[] => [
  ...list.filter(({ key, date }) => key !== kept.key && date > getServerTime() - DRAFT_LIFETIME),
  kept,
];

const removeByKey = <Kept extends { key: string }>(list: Kept[], key: string): Kept[] =>
  filterItems(list, (kept) => kept.key !== key);

const updateByKey = <Kept extends { key: string }>(
  list: Kept[],
  key: string | undefined,
  changes: Partial<Kept>,
): Kept[] =>
  list.some((kept) => kept.key === key)
    ? list.map((kept) => (kept.key === key ? { ...kept, ...changes } : kept))
    : list;

/** Removes a field after it was saved, unless the user has changed it again in the meantime. */
const removeSavedField = (fields: UnsavedField[], saved: UnsavedField): UnsavedField[] => {
  const latest = fields.find(({ key }) => key === saved.key);
  if (!latest || Object.is(latest.value, saved.value)) return removeByKey(fields, saved.key);
  const opened = latest.opened === undefined ? undefined : String(saved.value);
  return updateByKey(fields, saved.key, { opened, isSent: false });
};

/** Keeps rejected texts, so that the user can correct them. Rolls back other fields. */
const rejectField = (
  fields: UnsavedField[],
  { key, value, opened, isSent }: UnsavedField,
  merged?: Partial<UnsavedField>,
): UnsavedField[] => {
  const latest = fields.find((field) => field.key === key);
  if (!latest || !Object.is(latest.value, value)) return fields;
  if (merged) return updateByKey(fields, key, { ...merged, isSent: false });
  return opened === undefined ? removeByKey(fields, key) : updateByKey(fields, key, { isRefused: true, isSent });
};

/** Texts and changes that aren't sent yet. They are kept when the user closes the form or the app. */
export const draftsReducers = defineSlice<DraftsState>({
  name: 'draftsReducers',
  initial: { drafts: [], fields: [] },
  transient: ['typing'],
  deviceOnly: { drafts: { key: 'key', owner: 'userRef' }, fields: { key: 'key', owner: 'userRef' } },
  on: (on) => {
    on(DRAFT_SAVE, ({ drafts }, { draft }) => ({ drafts: saveByKey(drafts, draft) }));
    on(DRAFT_DELETE, ({ drafts }, { key }) => ({ drafts: removeByKey(drafts, key) }));
    on(UNCONFIRMED_REQUEST_ADD, ({ drafts }, { unconfirmedRequest: { draft, key: sent } }) => ({
      drafts: updateByKey(drafts, draft, { sent }),
    }));
    on(UNCONFIRMED_REQUESTS_REMOVE, ({ drafts }, { keys, isMade }) => ({
      drafts: filterItems(drafts, ({ sent = '' }) => !isMade || !keys.includes(sent)),
    }));
    // A guest who signs in keeps their drafts. Fields that were rejected because the session had expired are saved
    // again.
    on(SETTINGS_USER_REF_LOGGED_IN, ({ drafts, fields }, { userRef }) => ({
      drafts: updateItems(drafts, (draft) => ({ ...draft, userRef: draft.userRef ?? userRef })),
      fields: updateItems(fields, (field) => ({ ...field, isRefused: false })),
    }));

    on(FIELD_TYPED, ({ fields }, { field }) => ({ fields: saveByKey(fields, field), typing: field.key }));
    on(FIELD_LEFT, ({ fields }, { key }) => ({
      fields: updateByKey(fields, key, { isRefused: false }),
      typing: undefined,
    }));
    on(FIELD_UNCHANGED, ({ fields }, { key }) => ({ fields: removeByKey(fields, key) }));
    on(FIELDS_CHANGED, ({ fields }, { fields: changed }) => ({ fields: changed.reduce(saveByKey, fields) }));
    on(FIELDS_SENT, ({ fields }, { fields: sent }) => ({
      fields: sent.reduce((list, { key }) => updateByKey(list, key, { isSent: true }), fields),
    }));
    on(FIELDS_SAVED, ({ fields }, { fields: saved }) => ({ fields: saved.reduce(removeSavedField, fields) }));
    for (const service of INTEGRATION_SERVICES)
      on(integrationActions[service].disconnect, ({ fields }, { meta }) => ({
        fields: filterItems(fields, ({ id }) => id !== getAccountId(service, meta.organizationId)),
      }));
    on(FIELD_REJECTED, ({ fields }, { field, merged }) => ({ fields: rejectField(fields, field, merged) }));
  },
});
