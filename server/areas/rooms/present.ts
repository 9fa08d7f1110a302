import type { Room } from '@/data/records/room';
import { type Asking, isAdministrator } from '../../access';
import { getDiscountedPrice } from '../../money/quotes';
import { presentHolders } from '../../resources';

/** A room, at the prices of the viewer. The address of its calendar is for administrators. */
export function presentRoom(asking: Asking, room: Room): Room {
  const { googleCalendarId, ...open } = room;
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
    ...open,
    ...(isAdministrator(asking, room.organizationRef) && { googleCalendarId }),
    companies: presentHolders(asking, room),
    creditsPriceDiscounted: credits,
    moneyPriceDiscounted: money,
  };
}
