import { getErrorWithFields, isGone } from '@/data/api/apiError';
import type { StoreCall } from '@/data/api/storeCall';
import { storeChange, together } from '@/data/api/storeChange';
import type { Room } from '@/data/records/room';
import { fetchRoomGet } from './fetchRoomGet';
import { fetchRoomUpdate } from './fetchRoomUpdate';

/** What is told of a room that is gone is about booking it, otherwise. */
const fetchRoom: StoreCall<{ roomId: string }, { payload: { room: Room } }> = (args) => (dispatch) =>
  dispatch(fetchRoomGet(args)).catch((error) => {
    throw isGone(error) ? getErrorWithFields({ status: 404 }) : error;
  });

export const changeRoom = storeChange('room', fetchRoom, fetchRoomUpdate, {
  texts: ['description'],
  prices: { priceCredits: ['numberOfSeats'], priceMoney: ['numberOfSeats'] },
  takesAlong: together('bookingStepMinutes', 'minimumTime', 'maximumTime'),
});
