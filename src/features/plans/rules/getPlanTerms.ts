import type { Plan } from '@/data/records/plan';

/** What a subscription takes over from a plan. Both may be changed later without the other. */
export const getPlanTerms = (plan: Plan) => ({
  planPrice: plan.price ?? 0,
  planCredits: plan.credits ?? 0,
  planDayPasses: plan.dayPasses ?? 0,
  planDiscountRoomBooking: plan.discountRoomBooking ?? 0,
  planDiscountDeskBooking: plan.discountDeskBooking ?? 0,
  planDiscountEvent: plan.discountEvent ?? 0,
  planDiscountService: plan.discountService ?? 0,
  planDiscountCredits: plan.discountCredits ?? 0,
});
