import type { Desk } from '@/data/records/desk';
import type { RequestContext } from '../../access';
import { getDiscountedPrice } from '../../money/quotes';
import { serializeAssignedCompanies } from '../../resources';

/** Adds the prices after the viewer's discount. */
export function serializeDesk(context: RequestContext, desk: Desk): Desk {
  const { creditsPrice, moneyPrice } = desk;
  const { credits, money } = getDiscountedPrice(
    context.data,
    desk.organizationRef,
    context.viewer?.userRef,
    'DeskBooking',
    {
      credits: creditsPrice,
      money: moneyPrice,
    },
  );
  return {
    ...desk,
    companies: serializeAssignedCompanies(context, desk),
    creditsPriceDiscounted: credits,
    moneyPriceDiscounted: money,
  };
}
