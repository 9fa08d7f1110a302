import { DESK_TYPE_HOT_DESK, type Desk } from '@/data/records/desk';
import { findOrganization, type RequestContext } from '../../access';
import type { Offer } from '../../money/quotes';

/** Offer for booking seats at a desk for one day. */
export function getDeskOffer(context: RequestContext, desk: Desk, userRef: string, seats: number): Offer {
  const { creditsPrice, isCreditsEnabled, isDayPassesEnabled, isMoneyEnabled, moneyPrice, type } = desk;
  return {
    organization: findOrganization(context, desk.organizationRef),
    userRef,
    goods: 'DeskBooking',
    price: {
      credits: isCreditsEnabled ? creditsPrice : undefined,
      dayPasses: isDayPassesEnabled && type === DESK_TYPE_HOT_DESK ? 1 : undefined,
      money: isMoneyEnabled ? moneyPrice : undefined,
    },
    units: seats,
  };
}
