import type { Room } from '@/data/records/room';
import { isAdministrator, type RequestContext } from '../../access';
import { getDiscountedPrice } from '../../money/quotes';
import { serializeAssignedCompanies } from '../../resources';

/** Adds the prices after the viewer's discount. Only administrators get the id of the room's Google calendar. */
export function serializeRoom(context: RequestContext, room: Room): Room {
  const { googleCalendarId, ...open } = room;
  const { priceCredits, priceMoney } = room;
  const { credits, money } = getDiscountedPrice(
    context.data,
    room.organizationRef,
    context.viewer?.userRef,
    'RoomBooking',
    {
      credits: priceCredits,
      money: priceMoney,
    },
  );
  return {
    ...open,
    ...(isAdministrator(context, room.organizationRef) && { googleCalendarId }),
    companies: serializeAssignedCompanies(context, room),
    creditsPriceDiscounted: credits,
    moneyPriceDiscounted: money,
  };
}
