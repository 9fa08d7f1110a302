import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsExternal } from '@/data/helpers/paymentTypes';

/** The prices as the fields hold them: quoted by the server, or typed by an administrator. */
export interface BookingPrices {
  priceCredits: string;
  priceMoney: string;
}

/** Which of the two prices a way to pay is charged with, where an administrator may name another. */
export function getTypedPriceName(paymentType: string | undefined): keyof BookingPrices | undefined {
  if (paymentTypeIsCredits(paymentType)) return 'priceCredits';
  return paymentTypeIsBill(paymentType) || paymentTypeIsExternal(paymentType) ? 'priceMoney' : undefined;
}
