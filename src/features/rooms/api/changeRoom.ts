import { storeChange, together } from '@/data/api/storeChange';
import { fetchRoomGet } from './fetchRoomGet';
import { fetchRoomUpdate } from './fetchRoomUpdate';

export const changeRoom = storeChange('room', fetchRoomGet, fetchRoomUpdate, {
  texts: ['description'],
  takesAlong: together('bookingStepMinutes', 'minimumTime', 'maximumTime'),
});
