import type { Plan } from '@/data/records/plan';

/** What a plan gives for its price, as those read it who buy it. */
export const getPlanGrants = ({
  credits,
  dayPasses,
  description,
  discountCredits,
  discountDeskBooking,
  discountEvent,
  discountRoomBooking,
  discountService,
  title,
}: Plan) => ({
  credits,
  dayPasses,
  description,
  discountCredits,
  discountDeskBooking,
  discountEvent,
  discountRoomBooking,
  discountService,
  title,
});
