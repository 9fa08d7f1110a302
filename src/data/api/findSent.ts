import { isSameId } from '@/data/helpers/ids';
import { isTold } from '@/data/helpers/sameness';
import type { Intention } from '@/data/records/intention';
import type { User } from '@/data/records/user';
import type { AppDispatch } from '@/data/store/createStore';
import { isAnswerLost } from './apiError';
import { readJson } from './json';
import { isMadeSince } from './serverClock';

/** What records say of how they came to be. Not every server tells all of it. */
interface Made {
  createDate?: string;
  date?: string;
  deleteDate?: string | null;
  userCreator?: User;
  userCreatedBy?: User;
}

/** Whether a record may be what somebody has sent: it is there, and they have made it since. */
const isMadeFor = (
  { date, userRef }: Pick<Intention, 'date' | 'userRef'>,
  { deleteDate }: Made,
  made = '',
  author?: string,
): boolean => !deleteDate && (!made || isMadeSince(made, date)) && (!author || isSameId(author, userRef));

type Fields = Record<string, unknown>;

/**
 * What was sent to be made, such as a comment or a room, if an answer shows it: it has the same name there as in the
 * request, or the plural, and says the same of the same place.
 */
export function findMade({ request, ...intention }: Intention, answer: object): Fields | undefined {
  const [[name, sent] = ['', {}]] = Object.entries(readJson<Record<string, Fields>>(request || '{}'));
  const records = [name, `${name}s`, name.replace(/y$/, 'ies')].flatMap<Fields>(
    (each) => (answer as Record<string, Fields | Fields[] | undefined>)[each] ?? [],
  );
  const isId = (field: string) => field.endsWith('Ref');
  return records.find((record) => {
    // What has a picture doesn't tell the key by which it was sent.
    const told = Object.keys(sent).filter(
      (field) => (record[field] ?? record[field.replace(/Key$/, '')]) !== undefined,
    );
    return (
      isMadeFor(intention, record, record.createDate as string, record.userRef as string) &&
      isTold(record, sent) &&
      told.some(isId) &&
      !told.every(isId)
    );
  });
}

/**
 * Looks for what somebody has bought or given, where its answer got lost. It is told what was sent, and nothing else: the
 * screen may show another day, buyer or thing by now. So it stands outside of all screens, among the calls.
 */
export type FindSent<Sent, Item> = (
  sent: Sent,
  intention: Intention,
) => (dispatch: AppDispatch) => Promise<Item | undefined>;

/** Something that is sent once, as both the dialog and the page below it have to know it. */
export interface SentOnce<Sent, Item> {
  /** What it is about, as in `Intention`. */
  subject: string;
  find: FindSent<Sent, Item>;
  /** What was made, for somebody who has left, or wants something else by now. Nothing where they need no telling. */
  describe: (item: Item) => string | undefined | Promise<string | undefined>;
}

/** Who may not look can't know, and must not be kept from sending. */
export async function unlessRefused<Found>(look: () => Promise<Found>): Promise<Found | undefined> {
  try {
    return await look();
  } catch (error) {
    if (isAnswerLost(error)) throw error;
    return undefined;
  }
}

/**
 * Finds it among others that may be just like it: the same may have been bought before, so it has to be dated. What there
 * can be only one of is found by itself.
 */
export const findSentIn =
  <Sent, Item extends Made>(
    list: (sent: Sent, intention: Intention) => (dispatch: AppDispatch) => Promise<Item[] | undefined>,
    isSame: (item: Item, sent: Sent) => boolean,
  ): FindSent<Sent, Item> =>
  (sent, intention) =>
  async (dispatch) =>
    (await dispatch(list(sent, intention)))?.find((item) => {
      const date = item.date ?? item.createDate;
      const author = (item.userCreator ?? item.userCreatedBy)?.id;
      return date && isSame(item, sent) && isMadeFor(intention, item, date, author);
    });
