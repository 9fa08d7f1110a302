import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchDeskBookingGet } from './fetchDeskBookingGet';
import { fetchDeskBookingUpdate } from './fetchDeskBookingUpdate';

export const editDeskBooking = createEditThunk('deskBooking', fetchDeskBookingGet, fetchDeskBookingUpdate, {
  texts: ['memo'],
});
