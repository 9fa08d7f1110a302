import { getServerTime } from '@/data/api/serverClock';
import { DAY } from '@/data/dates/durations';

/** A field that the user has changed, until the server has confirmed the change. */
export interface UnsavedField {
  /** Identifies the field and the user: see `getFieldKey`. */
  key: string;
  userRef?: string;
  record: 'account' | 'company' | 'membership' | 'organization';
  id: string;
  /** Name of the field. */
  name: string;
  /** Names the field in alerts, in the user's language. */
  label?: string;
  value: unknown;
  /** The values shown to the user that the change depends on. */
  seen?: object;
  /** Only for long texts: the text that the user began to edit, to merge it with other users' changes. */
  opened?: string;
  /** Whether the server may have received some value of the field, not necessarily the current one. */
  isSent?: boolean;
  /** Whether the server has rejected the text. It stays in the field, and is sent again once the user leaves the field. */
  isRefused?: boolean;
  /** Time of the change in milliseconds since the epoch, by the server's clock. */
  date: number;
}

/**
 * Whether the change is too old to be saved. Switches and other short values expire after a day: another user may have
 * changed them since, for example if the app was closed before the response.
 */
export const isUnsavedFieldExpired = ({ opened, date }: UnsavedField) =>
  opened === undefined && date <= getServerTime() - DAY;

export const getFieldKey = ({ userRef, record, id, name }: Pick<UnsavedField, 'userRef' | 'record' | 'id' | 'name'>) =>
  `${userRef} ${record} ${id} ${name}`;
