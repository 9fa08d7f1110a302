import type { Room } from '@/data/records/room';
import type { Asking } from '../../access';
import { getDiscountedPrice } from '../../quotes';
import { presentHolders } from '../../resources';

/** A room, at the prices of the viewer. */
export function presentRoom(asking: Asking, room: Room): Room {
  const { priceCredits, priceMoney } = room;
  const { credits, money } = getDiscountedPrice(
    asking.data,
    room.organizationRef,
    asking.viewer?.userRef,
    'RoomBooking',
    {
      credits: priceCredits,
      money: priceMoney,
    },
  );
  return {
    ...room,
    companies: presentHolders(asking, room),
    creditsPriceDiscounted: credits,
    moneyPriceDiscounted: money,
  };
}
