import type { IntlShape } from 'react-intl';
import { getDateConfig, getDateTimeLongConfig } from '@/data/dates/dateFormats';
import { formatInterval } from '@/data/dates/intervals';
import { getLastWholeDay, type Instant } from '@/data/dates/timeZones';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON, type BillItemUpcoming } from '@/data/records/billItem';

interface BillItemDateOptions {
  billItem: BillItemUpcoming;
  intl: IntlShape;
  /** Of its invoice. */
  timezoneId?: string;
}

/** The period that a line of a subscription bills; for any other line, when it was added. */
export function getInvoiceItemDate({ billItem, intl, timezoneId }: BillItemDateOptions): string {
  const { createDate, plan, planAddon, type } = billItem;
  const period = { [BILL_ITEM_TYPE_PLAN]: plan, [BILL_ITEM_TYPE_PLAN_ADDON]: planAddon }[type ?? ''];
  // A date that is missing would come out as today's.
  if (!period) return createDate ? intl.formatDate(createDate, getDateTimeLongConfig(timezoneId)) : '';
  const format = (date: Instant | undefined) => (date ? intl.formatDate(date, getDateConfig(timezoneId)) : '');
  return formatInterval(format(period.startDate), format(getLastWholeDay({ ...period, timezoneId }) ?? period.endDate));
}
