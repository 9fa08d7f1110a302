import type { Room } from '@/data/records/room';
import { isAdministrator, type RequestContext } from '../../access';
import { getDiscountedPrice } from '../../money/quotes';
import { presentAssignedCompanies } from '../../resources';

/** A room, at the prices of the viewer. The address of its calendar is for administrators. */
export function presentRoom(asking: RequestContext, room: Room): Room {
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
    companies: presentAssignedCompanies(asking, room),
    creditsPriceDiscounted: credits,
    moneyPriceDiscounted: money,
  };
}
