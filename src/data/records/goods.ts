interface CoveredRow {
  name: string;
  /** Name of the permission that decides who in a company can pay for these goods with its cards. */
  cardPermission: string;
  /** Whether administrators can book for other users, at any price. Otherwise, users only buy for themselves. */
  isBookable: boolean;
}

/**
 * Goods for which plans can have a discount, and which can be put on the invoice. The names are part of field names,
 * such as `planDiscountEvent` and `billEventEnabled`.
 */
export const coveredGoods = [
  { name: 'RoomBooking', cardPermission: 'room', isBookable: true },
  { name: 'DeskBooking', cardPermission: 'desk', isBookable: true },
  { name: 'Event', cardPermission: 'event', isBookable: false },
  { name: 'Service', cardPermission: 'service', isBookable: false },
  { name: 'Credits', cardPermission: 'credits', isBookable: false },
] as const satisfies CoveredRow[];

export type CoveredGoods = (typeof coveredGoods)[number]['name'];

/** Everything that can be paid for. */
export type Goods = CoveredGoods | 'Plan' | 'Invoice';

/** Returns undefined for plans and invoices. */
export const findCovered = (goods: Goods) => coveredGoods.find(({ name }) => name === goods);

/** Creates one field for each, for example ``coveredFields((goods) => [`planDiscount${goods}`, 0])``. */
export const coveredFields = <Field extends string, Value>(getField: (goods: CoveredGoods) => [Field, Value]) =>
  Object.fromEntries(coveredGoods.map(({ name }) => getField(name))) as Record<Field, Value>;
