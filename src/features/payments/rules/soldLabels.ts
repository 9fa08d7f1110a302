import type { IntlShape } from 'react-intl';
import type { BillItem } from '@/data/records/billItem';

/*
 * What the histories call what was sold, whether it was paid with credits, day passes or money.
 */

type GetLabel = (intl: IntlShape, sold: Partial<BillItem>) => string;

export const getRoomLabel: GetLabel = (intl, { roomBooking }) =>
  roomBooking?.room?.title
    ? intl.formatMessage({ defaultMessage: 'Booking {room}' }, { room: roomBooking.room.title })
    : intl.formatMessage({ defaultMessage: 'Booking' });

export const getDeskLabel: GetLabel = (intl, { deskBooking }) =>
  deskBooking?.desk?.title
    ? intl.formatMessage({ defaultMessage: 'Booking {desk}' }, { desk: deskBooking.desk.title })
    : intl.formatMessage({ defaultMessage: 'Booking' });

export const getProductLabel: GetLabel = (intl, { order }) => {
  const { product, productOption } = order ?? {};
  if (!product?.title) return intl.formatMessage({ defaultMessage: 'Product' });
  return productOption?.title ? `${product.title} (${productOption.title})` : product.title;
};
