import { defineMessages, type MessageDescriptor } from 'react-intl';
import { type PlanGoods, planGoods } from '@/data/records/goods';

const discountLabels: Record<PlanGoods, MessageDescriptor> = defineMessages({
  RoomBooking: { defaultMessage: 'Rooms' },
  DeskBooking: { defaultMessage: 'Desks' },
  Event: { defaultMessage: 'Events' },
  Service: { defaultMessage: 'Shop' },
  Credits: { defaultMessage: 'Credit Packages' },
});

export type DiscountField = `discount${PlanGoods}`;

/** Fields and labels of a plan's discounts, in display order. */
export const discountFields = planGoods.map(({ name }) => ({
  name: `discount${name}` as const,
  label: discountLabels[name],
}));
