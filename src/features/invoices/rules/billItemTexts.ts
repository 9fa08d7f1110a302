import type { IntlShape } from 'react-intl';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_CUSTOM,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_PLAN,
  BILL_ITEM_TYPE_PLAN_ADDON,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItem,
  type BillItemType,
  type UpcomingBillItem,
} from '@/data/records/billItem';
import { formatUserName } from '@/data/texts/names';
import { getCreditsLabel } from '@/features/payments/rules/soldLabels';
import { formatAmount } from './formatAmount';

type GetText = (intl: IntlShape, billItem: UpcomingBillItem) => string;

const textGettersByBillItemType: Record<BillItemType, GetText> = {
  [BILL_ITEM_TYPE_CREDITS]: getCreditsLabel,
  [BILL_ITEM_TYPE_CUSTOM]: (_, { custom }) => custom?.title ?? '',
  [BILL_ITEM_TYPE_DESK_BOOKING]: (intl, { deskBooking }) => {
    const user = formatUserName(deskBooking?.userOwner);
    const desk = deskBooking?.desk?.title ?? '';
    return user
      ? intl.formatMessage({ defaultMessage: '{desk} Booking of {user}' }, { desk, user })
      : intl.formatMessage({ defaultMessage: '{desk} Booking' }, { desk });
  },
  [BILL_ITEM_TYPE_EVENT_USER]: (intl, { eventUser }) => {
    const user = formatUserName(eventUser?.userOwner);
    const event = eventUser?.event?.title ?? '';
    return user
      ? intl.formatMessage({ defaultMessage: '{event} Ticket for {user}' }, { event, user })
      : intl.formatMessage({ defaultMessage: '{event} Ticket' }, { event });
  },
  [BILL_ITEM_TYPE_PLAN]: (intl, { plan }) =>
    plan?.title
      ? intl.formatMessage(
          { id: 'utils-bill-item-type-plan-with-title-payment-type', defaultMessage: 'Plan {planTitle}' },
          { planTitle: plan.title },
        )
      : intl.formatMessage({ defaultMessage: 'Plan' }),
  [BILL_ITEM_TYPE_PLAN_ADDON]: (_, { planAddon }) => planAddon?.title ?? '',
  [BILL_ITEM_TYPE_ROOM_BOOKING]: (intl, { roomBooking }) => {
    if (!roomBooking) return intl.formatMessage({ defaultMessage: 'Booking' });
    const user = formatUserName(roomBooking.userOwner);
    const room = roomBooking.room?.title ?? '';
    return user
      ? intl.formatMessage({ defaultMessage: '{room} Booking of {user}' }, { room, user })
      : intl.formatMessage({ defaultMessage: '{room} Booking' }, { room });
  },
  [BILL_ITEM_TYPE_SERVICE_APPLICATION]: (_, { order }) => {
    const { product, productOption } = order ?? {};
    return productOption?.title ? `${product?.title ?? ''} (${productOption.title})` : (product?.title ?? '');
  },
};

/** Returns the number of units or seats that a line charges. */
export const getQuantity = ({ custom, deskBooking, order }: Pick<BillItem, 'custom' | 'deskBooking' | 'order'>) =>
  (custom ?? order)?.quantity ?? deskBooking?.seats ?? 1;

export const getCorrectionText = (intl: IntlShape, title: string | undefined) =>
  title && intl.formatMessage({ defaultMessage: 'Correction to {title}' }, { title });

/** Returns notes for a line that corrects another invoice: the title of that invoice, and the previous amount. */
export const getCorrectionNotes = (
  intl: IntlShape,
  { correctedBillTitle, currencyCode, formerAmount }: UpcomingBillItem,
) => [
  getCorrectionText(intl, correctedBillTitle),
  formerAmount &&
    intl.formatMessage(
      { defaultMessage: 'Previously {amount}' },
      { amount: formatAmount({ amount: formerAmount, currencyCode, intl }) },
    ),
];

/** Returns the label of an invoice line, such as "Lighthouse Booking". */
export function getBillItemTypeTranslated({ billItem, intl }: { billItem: UpcomingBillItem; intl: IntlShape }): string {
  const { type = '' } = billItem;
  if (!Object.hasOwn(textGettersByBillItemType, type)) return intl.formatMessage({ defaultMessage: 'Other' });
  // Trim the label, because the name of the room or event may be missing.
  return textGettersByBillItemType[type as BillItemType](intl, billItem).trim();
}
