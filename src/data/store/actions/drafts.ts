import type { Draft } from '@/data/records/draft';
import type { UnsavedField } from '@/data/records/unsavedField';
import { defineAction } from '../defineAction';

export const DRAFT_SAVE = defineAction<{ draft: Draft }>('DRAFT_SAVE');
/** The draft was sent or discarded. */
export const DRAFT_DELETE = defineAction<{ key: string }>('DRAFT_DELETE');

/** The user is typing a long text. It is saved after `FIELD_LEFT`. */
export const FIELD_TYPED = defineAction<{ field: UnsavedField }>('FIELD_TYPED');
/** The user has left the field they were typing in. With `key`, a rejected text is sent again. */
export const FIELD_LEFT = defineAction<{ key?: string }>('FIELD_LEFT');
/** The user has typed the original text again. */
export const FIELD_UNCHANGED = defineAction<{ key: string }>('FIELD_UNCHANGED');
/** The user has changed switches, selects or short values, which are saved at once. */
export const FIELDS_CHANGED = defineAction<{ fields: UnsavedField[] }>('FIELDS_CHANGED');

export const FIELDS_SENT = defineAction<{ fields: UnsavedField[] }>('FIELDS_SENT');
export const FIELDS_SAVED = defineAction<{ fields: UnsavedField[] }>('FIELDS_SAVED');
/** The server has rejected a field. If another user has edited the same text, `merged` contains both versions. */
export const FIELD_REJECTED = defineAction<{ field: UnsavedField; merged?: Pick<UnsavedField, 'opened' | 'value'> }>(
  'FIELD_REJECTED',
);
