import type { Desk } from '@/data/records/desk';
import type { RequestContext } from '../../access';
import { getDiscountedPrice } from '../../money/quotes';
import { presentAssignedCompanies } from '../../resources';

/** A desk, at the prices of the viewer. */
export function presentDesk(asking: RequestContext, desk: Desk): Desk {
  const { creditsPrice, moneyPrice } = desk;
  const { credits, money } = getDiscountedPrice(
    asking.data,
    desk.organizationRef,
    asking.viewer?.userRef,
    'DeskBooking',
    {
      credits: creditsPrice,
      money: moneyPrice,
    },
  );
  return {
    ...desk,
    companies: presentAssignedCompanies(asking, desk),
    creditsPriceDiscounted: credits,
    moneyPriceDiscounted: money,
  };
}
