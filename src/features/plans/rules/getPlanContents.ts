import { createPlanGoodsFields } from '@/data/records/goods';
import type { Plan } from '@/data/records/plan';

/** Returns the contents of a plan as shown to the buyer, without the price. */
export const getPlanContents = ({ credits, dayPasses, description, title, ...plan }: Plan) => ({
  credits,
  dayPasses,
  description,
  title,
  ...createPlanGoodsFields((goods) => [`discount${goods}`, plan[`discount${goods}`]]),
});
