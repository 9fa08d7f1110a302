import { createPlanGoodsFields } from '@/data/records/goods';
import type { Plan } from '@/data/records/plan';

/** What a plan gives for its price, as those read it who buy it. */
export const getPlanGrants = ({ credits, dayPasses, description, title, ...plan }: Plan) => ({
  credits,
  dayPasses,
  description,
  title,
  ...createPlanGoodsFields((goods) => [`discount${goods}`, plan[`discount${goods}`]]),
});
