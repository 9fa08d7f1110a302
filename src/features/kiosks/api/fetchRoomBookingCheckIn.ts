import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';

export const fetchRoomBookingCheckIn = ({ roomBookingId }: { roomBookingId: string }) =>
  sendRequest(post(path`/room_bookings/v1.0/${roomBookingId}/check_in`));
