import type { Room } from '@/data/records/room';
import type { Asking } from '../../access';
import { getDiscountedPrice } from '../../quotes';

/** A room, at the prices of the viewer. */
export function presentRoom({ data, viewer }: Asking, room: Room): Room {
  const { priceCredits, priceMoney, companies = [] } = room;
  const { credits, money } = getDiscountedPrice(data, room.organizationRef, viewer?.userRef, 'RoomBooking', {
    credits: priceCredits,
    money: priceMoney,
  });
  return { ...room, companies, creditsPriceDiscounted: credits, moneyPriceDiscounted: money };
}
