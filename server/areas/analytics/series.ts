import { roundSum } from '@/data/money/prices';
import type { DailySeries } from '@/data/records/statistics';
import { createDailySeries, type RecordsByDay } from './days';
import type { Money } from './ledger';

type KindChecks<Name extends string, R> = Record<Name, (record: R) => boolean>;
type WithMoney = { money?: Money };

const getAmount = ({ money }: WithMoney, currency: string) => (money?.currencyCode === currency ? money.amount : 0);

export const sumMoney = (entries: WithMoney[], currency: string) =>
  roundSum(entries.reduce((sum, entry) => sum + getAmount(entry, currency), 0));

/** Sums up a value for each kind of record by day. By default, counts the records. */
export const createSeriesByKind = <Name extends string, R>(
  byDay: RecordsByDay<R>,
  kinds: KindChecks<Name, R>,
  getValue: (record: R) => number = () => 1,
) =>
  Object.fromEntries(
    Object.entries<(record: R) => boolean>(kinds).map(([name, isKind]) => [
      name,
      createDailySeries(byDay, (record) => (isKind(record) ? getValue(record) : 0)),
    ]),
  ) as Record<Name, DailySeries>;

export const createMoneySeriesByKind = <Name extends string, R extends WithMoney>(
  byDay: RecordsByDay<R>,
  kinds: KindChecks<Name, R>,
  currency: string,
) => createSeriesByKind(byDay, kinds, (entry) => getAmount(entry, currency));

/** Sums up the money for each kind of record by day, separately for each currency that occurs. */
export const createMoneySeries = <Name extends string, R extends WithMoney>(
  byDay: RecordsByDay<R>,
  kinds: KindChecks<Name, R>,
) =>
  [...new Set(byDay.flatMap(({ records }) => records.flatMap(({ money }) => money?.currencyCode ?? [])))]
    .sort()
    .map((currency) => ({ currency, ...createMoneySeriesByKind(byDay, kinds, currency) }))
    .filter(({ currency, ...series }) =>
      Object.values<DailySeries>(series).some((values) => values.some(({ value }) => value !== 0)),
    );
