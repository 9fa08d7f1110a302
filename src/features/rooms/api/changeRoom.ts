import { storeChange, together } from '@/data/api/storeChange';
import { fetchRoomGet } from './fetchRoomGet';
import { fetchRoomUpdate } from './fetchRoomUpdate';

export const changeRoom = storeChange('room', fetchRoomGet, fetchRoomUpdate, {
  texts: ['description'],
  prices: { priceCredits: ['numberOfSeats'], priceMoney: ['numberOfSeats'] },
  takesAlong: together('bookingStepMinutes', 'minimumTime', 'maximumTime'),
});
