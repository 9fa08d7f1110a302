import type { IntlShape } from 'react-intl';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { paymentTypeIsCredits } from '@/data/helpers/paymentTypes';
import { formatCredits } from '@/data/helpers/prices';
import { isCreditBalanceValid } from '@/data/helpers/validation';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_CREDITS_COMPANY } from '@/data/records/paymentType';
import type { Room } from '@/data/records/room';

/** Whether the credits of a payment method cover a price as it was typed. */
export function isBalanceCreditsValid({
  bookingPriceCredits,
  paymentMethod,
}: {
  bookingPriceCredits: string;
  paymentMethod: Pick<PaymentMethodOption, 'balance'>;
}): boolean {
  const price = parseNumberFromString(bookingPriceCredits);
  return price !== undefined && isCreditBalanceValid((paymentMethod.balance ?? 0) - price);
}

/** Credits of another location count here only as far as that location shares them. */
export const areCreditsShared = ({ organizationRef, quotePercent = 0 }: PaymentMethodOption, organizationId: string) =>
  organizationRef === organizationId || quotePercent > 0;

/** Whether the chosen credits cover the booking; every other way to pay does. */
export function isBookingCovered({
  organizationId,
  paymentMethod,
  priceCredits,
  room,
}: {
  organizationId: string;
  paymentMethod: PaymentMethodOption;
  priceCredits: string;
  room: Pick<Room, 'priceCredits'>;
}): boolean {
  if (!paymentTypeIsCredits(paymentMethod.type)) return true;
  return (
    isBalanceCreditsValid({ bookingPriceCredits: priceCredits, paymentMethod }) &&
    (!room.priceCredits || areCreditsShared(paymentMethod, organizationId))
  );
}

/** How much of another location's credits counts here. */
export function getCreditsShareNotice({
  intl,
  organizationId,
  paymentMethod,
}: {
  intl: IntlShape;
  organizationId: string;
  paymentMethod: PaymentMethodOption;
}): string | undefined {
  const {
    balance,
    balanceInBranch = 0,
    organizationRef,
    organizationTitle = '',
    quotePercent = 0,
    type,
  } = paymentMethod;
  if (!paymentTypeIsCredits(type) || !balance || organizationRef === organizationId) return undefined;
  return intl.formatMessage(
    {
      defaultMessage:
        '{pointQuote}% of your credits are available from {organizationName} for booking. You have {pointBalanceInBranch} left.',
    },
    {
      pointQuote: quotePercent,
      organizationName: organizationTitle,
      pointBalanceInBranch: formatCredits(balanceInBranch),
    },
  );
}

/** Why the chosen credits don't pay the booking, and what to do about it. */
export function getSectionPaymentMethodTextError({
  intl,
  isBookerViewer,
  isPriceValid,
  paymentMethod,
  priceCredits,
}: {
  intl: IntlShape;
  isBookerViewer: boolean;
  isPriceValid: boolean;
  paymentMethod: PaymentMethodOption;
  priceCredits: string;
}): string | undefined {
  if (!paymentTypeIsCredits(paymentMethod.type)) return undefined;
  if (!isPriceValid) return intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' });
  if (isBalanceCreditsValid({ bookingPriceCredits: priceCredits, paymentMethod })) return undefined;

  const membership = intl.formatMessage({ defaultMessage: 'Membership' });
  const credits = intl.formatMessage({ defaultMessage: 'Credits' });
  const isCompany = paymentMethod.type === PAYMENT_TYPE_CREDITS_COMPANY;
  if (isBookerViewer && paymentMethod.isCreditsPurchaseAvailable)
    return isCompany
      ? intl.formatMessage(
          {
            defaultMessage:
              'Not enough credits to make this booking. Purchase credits on {membership} > {company} > {credits} page or try a different payment method.',
          },
          { membership, company: paymentMethod.companyTitle ?? '', credits },
        )
      : intl.formatMessage(
          {
            defaultMessage:
              'Not enough credits to make this booking. Purchase credits on {membership} > {credits} page or try a different payment method.',
          },
          { membership, credits },
        );
  if (isBookerViewer && isCompany && paymentMethod.isCreditsPurchaseAvailableByCompanyManager)
    return intl.formatMessage({
      defaultMessage:
        'Not enough credits to make this booking. Ask your company manager to purchase credits or try a different payment method.',
    });
  return intl.formatMessage({
    defaultMessage: 'Not enough credits to make this booking. Try a different payment method.',
  });
}
