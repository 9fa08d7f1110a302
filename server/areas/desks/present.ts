import type { Desk } from '@/data/records/desk';
import type { Asking } from '../../access';
import { getDiscountedPrice } from '../../quotes';

/** A desk, at the prices of the viewer. */
export function presentDesk({ data, viewer }: Asking, desk: Desk): Desk {
  const { companies = [], creditsPrice, moneyPrice } = desk;
  const { credits, money } = getDiscountedPrice(data, desk.organizationRef, viewer?.userRef, 'DeskBooking', {
    credits: creditsPrice,
    money: moneyPrice,
  });
  return { ...desk, companies, creditsPriceDiscounted: credits, moneyPriceDiscounted: money };
}
