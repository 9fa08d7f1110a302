import type { IntlShape } from 'react-intl';
import { parseNumberFromString } from '@/data/helpers/numbers';
import {
  paymentTypeIsBill,
  paymentTypeIsCard,
  paymentTypeIsCredits,
  paymentTypeIsExternal,
  paymentTypeIsNotSaved,
  paymentTypeIsSaved,
} from '@/data/helpers/paymentTypes';
import { formatCredits } from '@/data/helpers/prices';
import type { Organization } from '@/data/records/organization';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_CREDITS_COMPANY, PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import type { Room } from '@/data/records/room';
import { getRefundDurationLabel, isRefundThresholdPassed } from '@/features/events/rules/refunds';
import { getGrossPrice } from '@/features/payments/rules/taxes';
import { isBalanceCreditsValid } from './roomPrices';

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

/** Credits of another location count here only as far as that location shares them. */
const areCreditsShared = ({ organizationRef, quotePercent = 0 }: PaymentMethodOption, organizationId: string) =>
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

/** "Book for €12.00"; the price as the payer is charged it. */
export function getRoomBookingCreateButtonLabel({
  intl,
  organization,
  paymentMethod,
  priceCredits,
  priceMoney,
}: BookingPrices & {
  intl: IntlShape;
  organization: Organization;
  paymentMethod: PaymentMethodOption | undefined;
}): string {
  const type = paymentMethod?.type;
  const free = () => intl.formatMessage({ defaultMessage: 'Book for free' });
  const priced = (price: string) => intl.formatMessage({ defaultMessage: 'Book for {price}' }, { price });
  if (type === PAYMENT_TYPE_FREE) return free();

  const credits = parseNumberFromString(priceCredits);
  if (paymentTypeIsCredits(type) && credits !== undefined) return priced(formatCredits(credits));

  const price = parseNumberFromString(priceMoney);
  const isMoney = paymentTypeIsExternal(type) || paymentTypeIsBill(type) || paymentTypeIsCard(type);
  if (!isMoney || price === undefined) return intl.formatMessage({ defaultMessage: 'Book' });
  if (price === 0) return free();
  const { currencyCode, taxEnabled, taxIsInclusive, taxRate } = organization;
  const gross = getGrossPrice({ price, taxEnabled, taxIsInclusive, taxRate });
  return priced(intl.formatNumber(gross, { style: 'currency', currency: currencyCode }));
}

/** What a cancellation will give back, told before booking; nothing where nothing is paid. */
export function getBookingRefundNotice({
  intl,
  organizationId,
  paymentMethod: method,
  refundThreshold,
  startDate,
}: {
  intl: IntlShape;
  organizationId: string;
  paymentMethod: PaymentMethodOption;
  refundThreshold: string | undefined;
  startDate: number;
}): string | undefined {
  const isPassed = isRefundThresholdPassed(refundThreshold, startDate);
  const isAnytime = refundThreshold === REFUND_THRESHOLD_ZERO_MINUTES;
  const duration = getRefundDurationLabel(intl, refundThreshold) ?? '';

  if (paymentTypeIsCredits(method.type)) {
    if (!method.balance || !areCreditsShared(method, organizationId)) return undefined;
    if (isPassed)
      return intl.formatMessage({ defaultMessage: 'If you cancel this booking, no credits will be refunded.' });
    if (isAnytime)
      return intl.formatMessage({
        defaultMessage: 'If you cancel this booking anytime before a starting time, 100% of credits will be refunded.',
      });
    return intl.formatMessage(
      {
        defaultMessage:
          'If you cancel this booking {duration} before a starting time, 100% of credits will be refunded.',
      },
      { duration },
    );
  }

  const isBill = paymentTypeIsBill(method.type);
  if (!isBill && !paymentTypeIsNotSaved(method.type) && !paymentTypeIsSaved(method.type)) return undefined;
  if (isPassed)
    return intl.formatMessage({ defaultMessage: 'If you cancel this booking, the payment will not be refunded.' });
  if (isBill)
    return isAnytime
      ? intl.formatMessage({
          defaultMessage:
            'If you cancel this booking anytime before a starting time, 100% of payment will be refunded.',
        })
      : intl.formatMessage(
          {
            defaultMessage:
              'If you cancel this booking {duration} before a starting time, 100% of payment will be refunded.',
          },
          { duration },
        );
  return isAnytime
    ? intl.formatMessage({
        defaultMessage: 'If you cancel this booking anytime before a starting time, you may be eligible for a refund.',
      })
    : intl.formatMessage(
        {
          defaultMessage:
            'If you cancel this booking {duration} before a starting time, you may be eligible for a refund.',
        },
        { duration },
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
