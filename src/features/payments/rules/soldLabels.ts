import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/money/prices';
import type { BillItem } from '@/data/records/billItem';
import { formatUserName } from '@/data/texts/names';

/* Labels of purchased items in the histories of credits, day passes and money. Invoices use some of them, too. */

type GetLabel = (intl: IntlShape, sold: Partial<BillItem>) => string;

export const getRoomLabel: GetLabel = (intl, { roomBooking }) =>
  roomBooking?.room?.title
    ? intl.formatMessage({ defaultMessage: 'Booking {room}' }, { room: roomBooking.room.title })
    : intl.formatMessage({ defaultMessage: 'Booking' });

export const getDeskLabel: GetLabel = (intl, { deskBooking }) =>
  deskBooking?.desk?.title
    ? intl.formatMessage({ defaultMessage: 'Booking {desk}' }, { desk: deskBooking.desk.title })
    : intl.formatMessage({ defaultMessage: 'Booking' });

export const getEventTicketLabel: GetLabel = (intl, { eventUser }) =>
  eventUser?.event?.title
    ? intl.formatMessage({ defaultMessage: '{eventTitle} Ticket' }, { eventTitle: eventUser.event.title })
    : intl.formatMessage({ defaultMessage: 'Tickets' });

export const getProductLabel: GetLabel = (intl, { order }) => {
  const { product, productOption } = order ?? {};
  if (!product?.title) return intl.formatMessage({ defaultMessage: 'Product' });
  return productOption?.title ? `${product.title} (${productOption.title})` : product.title;
};

export const getCreditsLabel: GetLabel = (intl, { creditOption }) => {
  if (!creditOption) return intl.formatMessage({ defaultMessage: 'Credits' });
  const amount = formatCredits(creditOption.amount);
  const user = creditOption.company?.title ?? formatUserName(creditOption.userOwner);
  return user
    ? intl.formatMessage({ defaultMessage: 'Credits ({amount}) for {user}' }, { amount, user })
    : intl.formatMessage({ defaultMessage: 'Credits ({amount})' }, { amount });
};
