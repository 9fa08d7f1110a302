import { isConsistentWith } from '@/data/comparison/equivalence';
import { isSameId } from '@/data/comparison/ids';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import type { User } from '@/data/records/user';
import type { AppDispatch } from '@/data/store/createStore';
import { isOutcomeUnknown } from './apiError';
import { parseJsonWithoutNulls } from './json';
import { isCreatedAfter } from './serverClock';

/** Creation date and author of a record. Servers may omit them. */
interface DatedRecord {
  createDate?: string;
  date?: string;
  deleteDate?: string | null;
  userCreator?: User;
  userCreatedBy?: User;
}

/** Whether an unconfirmed request may have created the record. A missing date or author counts as a match. */
const mayBeCreatedBy = (
  { date, userRef }: Pick<UnconfirmedRequest, 'date' | 'userRef'>,
  { deleteDate }: DatedRecord,
  createDate = '',
  author?: string,
): boolean =>
  !deleteDate && (!createDate || isCreatedAfter(createDate, date)) && (!author || isSameId(author, userRef));

type Fields = Record<string, unknown>;

/**
 * Finds the record that an unconfirmed request has created. Example: for a `company` in the request, searches `company`
 * and `companies` in the response. All fields that both contain must match, among them an id such as `organizationRef`,
 * and another field.
 */
export function findCreatedRecord(
  { request, ...unconfirmedRequest }: UnconfirmedRequest,
  response: object,
): Fields | undefined {
  const [[name, sent] = ['', {}]] = Object.entries(parseJsonWithoutNulls<Record<string, Fields>>(request || '{}'));
  const records = [name, `${name}s`, name.replace(/y$/, 'ies')].flatMap<Fields>(
    (each) => (response as Record<string, Fields | Fields[] | undefined>)[each] ?? [],
  );
  const isId = (field: string) => field.endsWith('Ref');
  return records.find((record) => {
    // Ticket comments are sent with a `mediaKey`, but returned with `media`.
    const comparable = Object.keys(sent).filter(
      (field) => (record[field] ?? record[field.replace(/Key$/, '')]) !== undefined,
    );
    return (
      mayBeCreatedBy(unconfirmedRequest, record, record.createDate as string, record.userRef as string) &&
      isConsistentWith(record, sent) &&
      comparable.some(isId) &&
      !comparable.every(isId)
    );
  });
}

/**
 * Finds the record that an unconfirmed request has created, such as a booking. Must only use what was sent, because the
 * screen may show another day, buyer or item by now.
 */
export type CreatedRecordSearch<Sent, Item> = (
  sent: Sent,
  unconfirmedRequest: UnconfirmedRequest,
) => (dispatch: AppDispatch) => Promise<Item | undefined>;

/**
 * Describes a request that must not run twice. Used by `useSubmitOnce` in the form, and by `useUnconfirmedRequestAlert`
 * on the page that opened it.
 */
export interface OneTimeRequest<Sent, Item> {
  /** The `subject` of its unconfirmed request, such as `/room_bookings/r1`. */
  subject: string;
  find: CreatedRecordSearch<Sent, Item>;
  /** Text for the alert "This went through: …" if the user has left or changed the form. Undefined shows no alert. */
  describe: (item: Item) => string | undefined | Promise<string | undefined>;
}

/**
 * Searches for an earlier attempt. Returns undefined if the server rejects the search, because users who can't read the
 * list must still be able to send.
 */
export async function searchIfAllowed<Found>(search: () => Promise<Found>): Promise<Found | undefined> {
  try {
    return await search();
  } catch (error) {
    if (isOutcomeUnknown(error)) throw error;
    return undefined;
  }
}

/**
 * Creates a `CreatedRecordSearch` that searches a list. The user may have bought the same thing before, so only records
 * that are dated after the request match.
 */
export const createListSearch =
  <Sent, Item extends DatedRecord>(
    list: (
      sent: Sent,
      unconfirmedRequest: UnconfirmedRequest,
    ) => (dispatch: AppDispatch) => Promise<Item[] | undefined>,
    isSame: (item: Item, sent: Sent) => boolean,
  ): CreatedRecordSearch<Sent, Item> =>
  (sent, unconfirmedRequest) =>
  async (dispatch) =>
    (await dispatch(list(sent, unconfirmedRequest)))?.find((item) => {
      const date = item.date ?? item.createDate;
      const author = (item.userCreator ?? item.userCreatedBy)?.id;
      return date && isSame(item, sent) && mayBeCreatedBy(unconfirmedRequest, item, date, author);
    });
