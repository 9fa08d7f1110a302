import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';

/** Price per hour for a user. Undefined for credits or money if the room doesn't accept them. */
export interface RoomPrice {
  credits?: number;
  money?: number;
}

export async function fetchRoomPriceGet({ roomId, userRef }: { roomId: string; userRef: string }): Promise<RoomPrice> {
  const { price } = await fetchJson<{ price: RoomPrice }>(get(path`/rooms/v1.0/${roomId}/price`, { userRef }));
  return price;
}
