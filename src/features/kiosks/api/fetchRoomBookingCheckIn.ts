import { path } from '@/data/api/path';
import { plainCallDone } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';

export const fetchRoomBookingCheckIn = ({ roomBookingId }: { roomBookingId: string }) =>
  plainCallDone(post(path`/room_bookings/v1.0/${roomBookingId}/check_in`));
