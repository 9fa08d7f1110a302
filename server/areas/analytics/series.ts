import { getSumRounded } from '@/data/helpers/prices';
import type { DailySeries } from '@/data/records/figures';
import { type ByDay, count } from './days';
import type { Money } from './ledger';

type Kinds<Name extends string, R> = Record<Name, (record: R) => boolean>;
type Valued = { money?: Money };

const getAmount = ({ money }: Valued, currency: string) => (money?.currencyCode === currency ? money.amount : 0);

export const sumMoney = (entries: Valued[], currency: string) =>
  getSumRounded(entries.reduce((sum, entry) => sum + getAmount(entry, currency), 0));

/** Counts every kind of the records by day. */
export const countKinds = <Name extends string, R>(
  byDay: ByDay<R>,
  kinds: Kinds<Name, R>,
  getValue: (record: R) => number = () => 1,
) =>
  Object.fromEntries(
    Object.entries<(record: R) => boolean>(kinds).map(([name, isKind]) => [
      name,
      count(byDay, (record) => (isKind(record) ? getValue(record) : 0)),
    ]),
  ) as Record<Name, DailySeries>;

export const countMoneyIn = <Name extends string, R extends Valued>(
  byDay: ByDay<R>,
  kinds: Kinds<Name, R>,
  currency: string,
) => countKinds(byDay, kinds, (entry) => getAmount(entry, currency));

/** The same for money, in each currency that there was any of. */
export const countMoney = <Name extends string, R extends Valued>(byDay: ByDay<R>, kinds: Kinds<Name, R>) =>
  [...new Set(byDay.flatMap(({ records }) => records.flatMap(({ money }) => money?.currencyCode ?? [])))]
    .sort()
    .map((currency) => ({ currency, ...countMoneyIn(byDay, kinds, currency) }))
    .filter(({ currency, ...series }) =>
      Object.values<DailySeries>(series).some((values) => values.some(({ value }) => value !== 0)),
    );
