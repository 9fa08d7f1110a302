import type { IntlShape } from 'react-intl';
import { formatUserName } from '@/data/helpers/names';
import { formatCredits } from '@/data/helpers/prices';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_CUSTOM,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_PLAN,
  BILL_ITEM_TYPE_PLAN_ADDON,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItemUpcoming,
} from '@/data/records/billItem';

/** What a line bills. */
export function getBillItemTypeTranslated({ billItem, intl }: { billItem: BillItemUpcoming; intl: IntlShape }): string {
  switch (billItem.type) {
    case BILL_ITEM_TYPE_CREDITS:
      return billItem.creditOption
        ? intl.formatMessage(
            { defaultMessage: 'Credits ({amount})' },
            { amount: formatCredits(billItem.creditOption.amount) },
          )
        : intl.formatMessage({ defaultMessage: 'Credits' });
    case BILL_ITEM_TYPE_CUSTOM:
      return billItem.custom?.title ?? '';
    case BILL_ITEM_TYPE_DESK_BOOKING: {
      const user = formatUserName(billItem.deskBooking?.userOwner);
      const desk = billItem.deskBooking?.desk?.title ?? '';
      const label = user
        ? intl.formatMessage({ defaultMessage: '{desk} Booking of {user}' }, { desk, user })
        : intl.formatMessage({ defaultMessage: '{desk} Booking' }, { desk });
      return label.trim();
    }
    case BILL_ITEM_TYPE_EVENT_USER: {
      const user = formatUserName(billItem.eventUser?.userOwner);
      const event = billItem.eventUser?.event?.title ?? '';
      const label = user
        ? intl.formatMessage({ defaultMessage: '{event} Ticket for {user}' }, { event, user })
        : intl.formatMessage({ defaultMessage: '{event} Ticket' }, { event });
      return label.trim();
    }
    case BILL_ITEM_TYPE_PLAN:
      return billItem.plan?.title
        ? intl.formatMessage(
            { id: 'utils-bill-item-type-plan-with-title-payment-type', defaultMessage: 'Plan {planTitle}' },
            { planTitle: billItem.plan.title },
          )
        : intl.formatMessage({ defaultMessage: 'Plan' });
    case BILL_ITEM_TYPE_PLAN_ADDON:
      return billItem.planAddon?.title ?? '';
    case BILL_ITEM_TYPE_ROOM_BOOKING: {
      if (!billItem.roomBooking) return intl.formatMessage({ defaultMessage: 'Booking' });
      const user = formatUserName(billItem.roomBooking.userOwner);
      const room = billItem.roomBooking.room?.title ?? '';
      const label = user
        ? intl.formatMessage({ defaultMessage: '{room} Booking of {user}' }, { room, user })
        : intl.formatMessage({ defaultMessage: '{room} Booking' }, { room });
      return label.trim();
    }
    case BILL_ITEM_TYPE_SERVICE_APPLICATION: {
      const product = billItem.order?.product?.title ?? '';
      const option = billItem.order?.productOption?.title;
      return option ? `${product} (${option})`.trim() : product;
    }
    default:
      return intl.formatMessage({ defaultMessage: 'Other' });
  }
}
