import { isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Payer } from '@/data/records/payer';
import type { Subscription } from '@/data/records/subscription';
import { getCompaniesSearchResults, getMembershipsSearchResults } from '@/data/texts/search';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';

export interface SortBy {
  column: string;
  /** 1 for ascending, -1 for descending. */
  order: 1 | -1;
}

/** Parses the sort order from the query parameters of the page. */
export const parseSortBy = ({ column = 'title', order }: { column?: string; order?: string }): SortBy => ({
  column,
  order: order === '-1' ? -1 : 1,
});

/** Returns the sort order after a tap on a column title. Tapping the current column reverses the order. */
export const getSortByAfterTap = ({ column, order }: SortBy, tapped: string): SortBy => ({
  column: tapped,
  order: column === tapped && order === 1 ? -1 : 1,
});

export interface SearchAndSortOptions<Item> {
  /** Sorted by name. */
  items: Item[];
  searchValue: string | undefined;
  sortBy: SortBy;
  now: number;
}

export const getItemsCompanies = ({ items, searchValue = '', ...order }: SearchAndSortOptions<Company>): Company[] =>
  getSorted({ ...order, items: getCompaniesSearchResults(items, searchValue), getName: ({ title }) => title });

export const getItemsMemberships = ({
  items,
  searchValue = '',
  ...order
}: SearchAndSortOptions<Membership>): Membership[] =>
  getSorted({
    ...order,
    items: getMembershipsSearchResults(items, searchValue),
    getName: ({ user }) => `${user?.name} ${user?.surname}`,
  });

type SortKey = (number | string)[];

/**
 * Returns the sort key of each column, an array that is compared element by element. Records without a value come last.
 */
const sortKeyGettersByColumn: Record<string, (item: Payer & Subscription, now: number) => SortKey> = {
  planTitle: (subscriber) => [subscriber.planPeriod ? 0 : 1, getStringToCompare(getCurrentTerms(subscriber).planTitle)],
  planDateEnd: ({ planPeriod, planDateEnd }) => [planPeriod ? 0 : 1, getTimestampOrMax(planDateEnd)],
  planNextIntervalDateStart: (subscriber, now) => {
    const { planPeriod, planDateStart, planNextIntervalDateStart } = subscriber;
    const isUpcoming = planPeriod && isSubscriptionUpcoming(subscriber, now);
    return [planPeriod ? 0 : 1, getTimestampOrMax(isUpcoming ? planDateStart : planNextIntervalDateStart)];
  },
  paymentMethod: ({ paymentMethod }) => {
    if (!paymentMethod) return [3];
    const { type, card, bankAccount, mask } = paymentMethod;
    const kinds = {
      card: [0, getStringToCompare(card?.type)],
      bankAccount: [1, getStringToCompare(bankAccount?.type)],
    };
    return [...(kinds[type as keyof typeof kinds] ?? [2, '']), getStringToCompare(mask)];
  },
  billBalanceTotal: ({ billBalanceTotal }) => [billBalanceTotal ?? Number.MAX_VALUE],
};

const getTimestampOrMax = (date: string | null | undefined) => Date.parse(date ?? '') || Number.MAX_VALUE;

/** Sorts records by a column. Those with equal values stay sorted by name from A to Z, even in descending order. */
function getSorted<Item extends Payer & Subscription>({
  items,
  sortBy: { column, order },
  getName,
  now,
}: Omit<SearchAndSortOptions<Item>, 'searchValue'> & { getName: (item: Item) => string | undefined }): Item[] {
  if (column === 'title')
    return order === 1 ? items : reverseSorted(items, (item) => getStringToCompare(getName(item)));
  // `column` comes from the URL, so it may be unknown.
  const getKey = Object.hasOwn(sortKeyGettersByColumn, column) ? sortKeyGettersByColumn[column] : undefined;
  if (!getKey) return items;
  return items
    .map((item) => ({ item, key: getKey(item, now) }))
    .sort((one, other) => order * compareKeys(one.key, other.key))
    .map(({ item }) => item);
}

/**
 * Reverses a list that is sorted by name. Sorting it again would be slow on phones, with thousands of names to compare.
 * Namesakes keep their order.
 */
function reverseSorted<Item>(items: Item[], getName: (item: Item) => string): Item[] {
  const namesakes: Item[][] = [];
  let nameBefore: string | undefined;
  for (const item of items) {
    const name = getName(item);
    if (name === nameBefore) namesakes.at(-1)?.push(item);
    else namesakes.push([item]);
    nameBefore = name;
  }
  return namesakes.reverse().flat();
}

function compareKeys(one: SortKey, other: SortKey): number {
  for (const [index, left] of one.entries()) {
    const right = other[index];
    if (left === right) continue;
    const difference = typeof left === 'number' ? left - Number(right) : compareTexts(left, String(right));
    if (difference) return difference;
  }
  return 0;
}
