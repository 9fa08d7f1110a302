import { EXCEPTION_BOOKING_MOVED } from '@/data/api/exceptions';
import type { Data } from './data/data';
import { isCurrent } from './records';
import { Refusal } from './refusal';
import { listTold } from './repeats';

/**
 * Whether something that an answer has told of was cancelled since, or came to nothing as nobody paid for it. A booking
 * that was moved is neither gone nor there as it was wanted: its booker hears that before they book once more.
 */
export function isUndone({ deskBookings, eventUsers, roomBookings, transactionsMoney }: Data, answer: unknown) {
  const told = listTold(answer);
  const findTold = (id: string | undefined) => told.find((each) => id !== undefined && each.id === id);
  if ([...deskBookings, ...eventUsers, ...roomBookings].some((each) => !isCurrent(each) && findTold(each.id)))
    return true;
  const isMoved =
    deskBookings.some(({ id, startDate }) => (findTold(id)?.startDate ?? startDate) !== startDate) ||
    roomBookings.some(({ id, dateEnd, dateStart }) => {
      const wanted = findTold(id);
      return wanted && (wanted.dateStart !== dateStart || wanted.dateEnd !== dateEnd);
    });
  if (isMoved) throw new Refusal(EXCEPTION_BOOKING_MOVED, 'It was booked, and moved since.', 409);
  return transactionsMoney.some(
    ({ money: { id, status } }) => (status === 'CANCELED' || status === 'FAILED') && findTold(id),
  );
}
