import { isSameId } from '@/data/helpers/ids';
import type { Intention } from '@/data/records/intention';
import type { User } from '@/data/records/user';
import type { AppDispatch } from '@/data/store/createStore';
import { isAnswerLost } from './apiError';
import { isMadeSince } from './serverClock';

/**
 * Looks for what somebody has sent, where its answer got lost. It is told what was sent, and nothing else: the screen
 * may show another day, buyer or thing by now. So it stands outside of all screens, among the calls.
 */
export type FindSent<Sent, Made> = (
  sent: Sent,
  intention: Intention,
) => (dispatch: AppDispatch) => Promise<Made | undefined>;

/** Something that is sent once, as both the dialog and the page below it have to know it. */
export interface SentOnce<Sent, Made> {
  /** What it is about, as in `Intention`. */
  subject: string;
  find: FindSent<Sent, Made>;
  /** What was made, for somebody who has left, or wants something else by now. Nothing where they need no telling. */
  describe: (made: Made) => string | undefined | Promise<string | undefined>;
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

/** What records say of who made them, and when. */
interface Made {
  createDate?: string;
  date?: string;
  deleteDate?: string | null;
  userCreator?: User;
  userCreatedBy?: User;
}

/**
 * Finds it among others that may be just like it: it says the same, and was made since by the one who has sent it. What
 * there can be only one of needs no date.
 */
export const findSentIn =
  <Sent, Item extends Made>(
    list: (sent: Sent, intention: Intention) => (dispatch: AppDispatch) => Promise<Item[] | undefined>,
    isSame: (item: Item, sent: Sent) => boolean,
  ): FindSent<Sent, Item> =>
  (sent, intention) =>
  async (dispatch) =>
    (await dispatch(list(sent, intention)))?.find(
      (item) => !item.deleteDate && isSame(item, sent) && isMadeFor(intention, item),
    );

function isMadeFor({ date, userRef }: Intention, { createDate = '', date: made = createDate, ...item }: Made) {
  const creator = item.userCreator ?? item.userCreatedBy;
  return isMadeSince(made, date) && (!creator || isSameId(creator.id, userRef));
}
