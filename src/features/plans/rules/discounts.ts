import { defineMessages, type MessageDescriptor } from 'react-intl';
import { type CoveredGoods, coveredGoods } from '@/data/records/goods';

const labels: Record<CoveredGoods, MessageDescriptor> = defineMessages({
  RoomBooking: { defaultMessage: 'Rooms' },
  DeskBooking: { defaultMessage: 'Desks' },
  Event: { defaultMessage: 'Events' },
  Service: { defaultMessage: 'Shop' },
  Credits: { defaultMessage: 'Credit Packages' },
});

export type Discount = `discount${CoveredGoods}`;

/** What plans make cheaper, as the pages list it. */
export const discounts = coveredGoods.map(({ name }) => ({ name: `discount${name}` as const, label: labels[name] }));
