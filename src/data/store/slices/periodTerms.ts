import { isDeepEqual } from '@/data/helpers/deepEqual';
import { isSame } from '@/data/helpers/sameness';
import { pickTerms } from '@/data/helpers/subscriptionTerms';
import type { Subscription } from '@/data/records/subscription';
import type { On } from '../defineSlice';
import { type Identified, itemsReplaceReducer } from '../lists';

type Subscriber = Identified & Subscription;

/**
 * For the lists of companies and members. A server may tell of a subscription only what counts from the next period on: what
 * the one that runs has cost and granted until then is known here, if it was ever seen.
 */
export const keepPeriodTerms =
  <Item extends Subscriber>(on: On<Item[], Item[]>): On<Item[], Item[]> =>
  (definitions, handle) =>
    on(definitions, (items, action) => {
      const known = new Map(items.map((item) => [item.id, item]));
      return itemsReplaceReducer(
        items,
        handle(items, action).map((item) => withKnownTerms(item, known.get(item.id))),
      );
    });

function withKnownTerms<Item extends Subscriber>(item: Item, known: Item | undefined): Item {
  const { planIntervalDateStart, planIntervalTerms, subscriptionRef } = item;
  const isSamePeriod =
    planIntervalDateStart &&
    isSame(planIntervalDateStart, known?.planIntervalDateStart) &&
    isSame(subscriptionRef, known?.subscriptionRef);
  if (planIntervalTerms || !known || item === known || !isSamePeriod) return item;
  const terms = known.planIntervalTerms ?? pickTerms(known);
  if (isDeepEqual(pickTerms(item), terms)) return item;
  const completed = { ...item, planIntervalTerms: terms };
  return isDeepEqual(completed, known) ? known : completed;
}
