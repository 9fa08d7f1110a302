interface PlanGoodsRow {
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
export const planGoods = [
  { name: 'RoomBooking', cardPermission: 'room', isBookable: true },
  { name: 'DeskBooking', cardPermission: 'desk', isBookable: true },
  { name: 'Event', cardPermission: 'event', isBookable: false },
  { name: 'Service', cardPermission: 'service', isBookable: false },
  { name: 'Credits', cardPermission: 'credits', isBookable: false },
] as const satisfies PlanGoodsRow[];

export type PlanGoods = (typeof planGoods)[number]['name'];

/** Everything that can be paid for. */
export type Goods = PlanGoods | 'Plan' | 'Invoice';

/** Returns undefined for plans and invoices. */
export const findPlanGoods = (goods: Goods) => planGoods.find(({ name }) => name === goods);

/** Creates one field for each, for example ``createPlanGoodsFields((goods) => [`planDiscount${goods}`, 0])``. */
export const createPlanGoodsFields = <Field extends string, Value>(getField: (goods: PlanGoods) => [Field, Value]) =>
  Object.fromEntries(planGoods.map(({ name }) => getField(name))) as Record<Field, Value>;
