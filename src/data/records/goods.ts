interface CoveredRow {
  name: string;
  /** Of a company's cards: who in the company may pay for it with them. */
  cardPermission: string;
  /** For others, too, and by administrators at any price. Everything else people only buy for themselves. */
  isBookable: boolean;
}

/**
 * What subscriptions have terms for: how much less it costs, and whether it may be put on the invoice. The fields that
 * say so end in its name, or have it in their middle: `planDiscountEvent`, `billEventEnabled`.
 */
export const coveredGoods = [
  { name: 'RoomBooking', cardPermission: 'room', isBookable: true },
  { name: 'DeskBooking', cardPermission: 'desk', isBookable: true },
  { name: 'Event', cardPermission: 'event', isBookable: false },
  { name: 'Service', cardPermission: 'service', isBookable: false },
  { name: 'Credits', cardPermission: 'credits', isBookable: false },
] as const satisfies CoveredRow[];

export type CoveredGoods = (typeof coveredGoods)[number]['name'];

/** Whatever a location takes money for. */
export type Goods = CoveredGoods | 'Plan' | 'Invoice';

/** Nothing for a plan or an invoice. */
export const findCovered = (goods: Goods) => coveredGoods.find(({ name }) => name === goods);

/** A field for each of them: ``coveredFields((goods) => [`planDiscount${goods}`, 0])``. */
export const coveredFields = <Field extends string, Value>(getField: (goods: CoveredGoods) => [Field, Value]) =>
  Object.fromEntries(coveredGoods.map(({ name }) => getField(name))) as Record<Field, Value>;
