import { EXCEPTION_BOOKING_MOVED } from '@/data/api/exceptions';
import type { Data } from './data/data';
import { isNotDeleted, parseObject } from './records';
import { RequestError } from './requestError';

/** Lists of the records that can be cancelled or deleted, by their field name in responses. */
const getRecordLists = (data: Data): Record<string, { id: unknown; deleteDate?: string | null }[]> => ({
  activity: data.activities,
  billItem: data.billItems,
  company: data.companies,
  deskBooking: data.deskBookings,
  event: data.events,
  eventUser: data.eventUsers,
  reaction: data.activityReactions,
  roomBooking: data.roomBookings,
  visit: data.visits,
});

/** The records in a response, by field name. */
const getRecordsOfResponse = (response: unknown) =>
  Object.entries(parseObject(response)).map(([name, record]) => [name, parseObject(record)] as const);

/**
 * Whether the result of a request no longer exists: it was cancelled or deleted since, or its payment has failed.
 * Throws if a booking was moved, so that the user finds out before booking again.
 */
export function isResponseObsolete(data: Data, response: unknown) {
  const returned = getRecordsOfResponse(response);
  const kept = getRecordLists(data);
  const isGone = ([name, { id }]: (typeof returned)[number]) =>
    kept[name] && id !== undefined && !kept[name].some((each) => each.id === id && isNotDeleted(each));
  if (returned.some(isGone)) return true;

  const findReturned = (id: string | number | undefined) =>
    returned.find(([, each]) => id !== undefined && each.id === id)?.[1];
  const isMoved =
    data.deskBookings.some(({ id, startDate }) => (findReturned(id)?.startDate ?? startDate) !== startDate) ||
    data.roomBookings.some(({ id, dateEnd, dateStart }) => {
      const original = findReturned(id);
      return original && (original.dateStart !== dateStart || original.dateEnd !== dateEnd);
    });
  if (isMoved) throw new RequestError(EXCEPTION_BOOKING_MOVED, 'It was booked, and moved since.', 409);
  return (
    [...data.companies, ...data.memberships].some(
      ({ id, subscriptionRef }) => (findReturned(id)?.subscriptionRef ?? subscriptionRef) !== subscriptionRef,
    ) ||
    data.transactionsMoney.some(
      ({ money: { id, status } }) => (status === 'CANCELED' || status === 'FAILED') && findReturned(id),
    )
  );
}
