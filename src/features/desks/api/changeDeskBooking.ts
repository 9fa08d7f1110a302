import { storeChange } from '@/data/api/storeChange';
import { fetchDeskBookingGet } from './fetchDeskBookingGet';
import { fetchDeskBookingUpdate } from './fetchDeskBookingUpdate';

export const changeDeskBooking = storeChange('deskBooking', fetchDeskBookingGet, fetchDeskBookingUpdate, {
  texts: ['memo'],
});
