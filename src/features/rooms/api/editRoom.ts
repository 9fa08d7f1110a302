import { getErrorWithFields, isNotFoundError } from '@/data/api/apiError';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk, createMutualDependencies } from '@/data/api/createEditThunk';
import type { Room } from '@/data/records/room';
import { fetchRoomGet } from './fetchRoomGet';
import { fetchRoomUpdate } from './fetchRoomUpdate';

/**
 * Fetches a room. If it was deleted, throws an error without the server's error type, because the message for that type
 * is about booking.
 */
const fetchRoom: ThunkCreator<{ roomId: string }, { payload: { room: Room } }> = (args) => (dispatch) =>
  dispatch(fetchRoomGet(args)).catch((error) => {
    throw isNotFoundError(error) ? getErrorWithFields({ status: 404 }) : error;
  });

export const editRoom = createEditThunk('room', fetchRoom, fetchRoomUpdate, {
  texts: ['description'],
  prices: { priceCredits: ['numberOfSeats'], priceMoney: ['numberOfSeats'] },
  savedTogether: createMutualDependencies('bookingStepMinutes', 'minimumTime', 'maximumTime'),
});
