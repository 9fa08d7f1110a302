import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { isCreditBalanceValid } from '@/data/forms/validation';
import { paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/money/paymentTypes';
import { formatCredits } from '@/data/money/prices';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_CREDITS_COMPANY } from '@/data/records/paymentType';

/** Price for a payer who uses a balance. Undefined if the typed price isn't a number. */
export interface PriceFromBalance {
  credits?: number;
  dayPasses?: number;
}

/**
 * Returns the credits that a payment method can spend. For a booking at another location, that is only the part of the
 * credits that can be used there.
 */
function getSpendableCredits(paymentMethod: PaymentMethodOption, bookedAt: string | undefined): number {
  const { balance = 0, balanceInBranch = balance } = paymentMethod;
  if (bookedAt === undefined || paymentMethod.organizationRef === bookedAt) return balance;
  return areCreditsShared(paymentMethod, bookedAt) ? balanceInBranch : 0;
}

/** Whether credits can pay for bookings at a location. Credits of another location may be usable there in part. */
export const areCreditsShared = ({ organizationRef, quotePercent = 0 }: PaymentMethodOption, organizationId: string) =>
  organizationRef === organizationId || quotePercent > 0;

/**
 * Whether a payment method covers a price. `bookedAt` is the location of a booking. Methods without a balance always
 * cover it.
 */
export function isPriceCovered(
  paymentMethod: PaymentMethodOption,
  { credits, dayPasses }: PriceFromBalance,
  bookedAt?: string,
): boolean {
  const { balance = 0, type } = paymentMethod;
  if (paymentTypeIsCredits(type))
    return credits !== undefined && isCreditBalanceValid(getSpendableCredits(paymentMethod, bookedAt) - credits);
  if (paymentTypeIsDayPasses(type)) return dayPasses !== undefined && balance >= dayPasses;
  return true;
}

/** Returns a note about how many credits of another location can be used at this one. */
export function getSharedCreditsNotice({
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
      id: 'suite-modal-organization-bookings-booking-create-quite-description',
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

/** Advice if there are not enough credits, by the kind of purchase. */
const notEnoughCreditsTexts: Record<
  'booking' | 'event' | 'product',
  Record<'buyForCompany' | 'buyForSelf' | 'askManager' | 'payOtherwise', MessageDescriptor>
> = {
  booking: defineMessages({
    buyForCompany: {
      defaultMessage:
        'Not enough credits to make this booking. Purchase credits on {membership} > {company} > {credits} page or try a different payment method.',
    },
    buyForSelf: {
      defaultMessage:
        'Not enough credits to make this booking. Purchase credits on {membership} > {credits} page or try a different payment method.',
    },
    askManager: {
      defaultMessage:
        'Not enough credits to make this booking. Ask your company manager to purchase credits or try a different payment method.',
    },
    payOtherwise: {
      id: 'suite-modal-organization-bookings-booking-create-pay-with-validation-error',
      defaultMessage: 'Not enough credits to make this booking. Try a different payment method.',
    },
  }),
  event: defineMessages({
    buyForCompany: {
      defaultMessage:
        'Not enough credits to join the event. Purchase credits on {membership} > {company} > {credits} page or try a different payment method.',
    },
    buyForSelf: {
      defaultMessage:
        'Not enough credits to join the event. Purchase credits on {membership} > {credits} page or try a different payment method.',
    },
    askManager: {
      defaultMessage:
        'Not enough credits to join the event. Ask your company manager to purchase credits or try a different payment method.',
    },
    payOtherwise: { defaultMessage: 'Not enough credits to join the event. Try a different payment method.' },
  }),
  product: defineMessages({
    buyForCompany: {
      defaultMessage:
        'Not enough credits to get the product. Purchase credits on {membership} > {company} > {credits} page or try a different payment method.',
    },
    buyForSelf: {
      defaultMessage:
        'Not enough credits to get the product. Purchase credits on {membership} > {credits} page or try a different payment method.',
    },
    askManager: {
      defaultMessage:
        'Not enough credits to get the product. Ask your company manager to purchase credits or try a different payment method.',
    },
    payOtherwise: { defaultMessage: 'Not enough credits to get the product. Try a different payment method.' },
  }),
};

/** Returns the reason why the selected credits can't pay for a purchase, with advice. Undefined if they can. */
export function getCreditsError({
  bookedAt,
  credits,
  intl,
  isPurchaseOpen,
  paymentMethod,
  purpose,
}: {
  /** Location of a booking. Undefined for other purchases. */
  bookedAt?: string;
  /** The price in credits. Undefined if the typed price isn't a number. */
  credits: number | undefined;
  intl: IntlShape;
  /**
   * Whether the user can open the page that sells credits, and pays for themselves. They can't buy credits for others.
   */
  isPurchaseOpen: boolean;
  paymentMethod: PaymentMethodOption;
  purpose: keyof typeof notEnoughCreditsTexts;
}): string | undefined {
  const { companyTitle, isCreditsPurchaseAvailable, isCreditsPurchaseAvailableByCompanyManager, type } = paymentMethod;
  if (!paymentTypeIsCredits(type)) return undefined;
  if (credits === undefined) return intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' });
  if (isPriceCovered(paymentMethod, { credits }, bookedAt)) return undefined;

  const texts = notEnoughCreditsTexts[purpose];
  const isCompany = type === PAYMENT_TYPE_CREDITS_COMPANY;
  // If the credits can't be used at this location, buying more wouldn't help.
  const isAdvised = isPurchaseOpen && (bookedAt === undefined || areCreditsShared(paymentMethod, bookedAt));
  if (isAdvised && isCreditsPurchaseAvailable)
    return intl.formatMessage(isCompany ? texts.buyForCompany : texts.buyForSelf, {
      membership: intl.formatMessage({ defaultMessage: 'Membership' }),
      company: companyTitle ?? '',
      credits: intl.formatMessage({ defaultMessage: 'Credits' }),
    });
  const isManagerAsked = isAdvised && isCompany && isCreditsPurchaseAvailableByCompanyManager;
  return intl.formatMessage(isManagerAsked ? texts.askManager : texts.payOtherwise);
}
