import { defineMessages } from 'react-intl';

/** What plans make cheaper, as the pages list it. */
const labels = defineMessages({
  discountRoomBooking: { defaultMessage: 'Rooms' },
  discountDeskBooking: { defaultMessage: 'Desks' },
  discountEvent: { defaultMessage: 'Events' },
  discountService: { defaultMessage: 'Shop' },
  discountCredits: { defaultMessage: 'Credit Packages' },
});

export type Discount = keyof typeof labels;

export const discounts = Object.entries(labels).map(([name, label]) => ({ name: name as Discount, label }));
