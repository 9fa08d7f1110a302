import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';

/** What an hour of the room costs a user. A currency that the room does not take is left out. */
export interface RoomPrice {
  credits?: number;
  money?: number;
}

export async function fetchRoomPriceGet({ roomId, userRef }: { roomId: string; userRef: string }): Promise<RoomPrice> {
  const { price } = await fetchJson<{ price: RoomPrice }>(get(path`/rooms/v1.0/${roomId}/price`, { userRef }));
  return price;
}
