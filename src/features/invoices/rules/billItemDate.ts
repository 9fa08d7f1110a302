import type { IntlShape } from 'react-intl';
import { getDateConfig, getDateTimeLongConfig } from '@/data/dates/dateFormats';
import { formatInterval } from '@/data/dates/intervals';
import { getLastWholeDay, type Instant } from '@/data/dates/timeZones';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON, type UpcomingBillItem } from '@/data/records/billItem';

interface BillItemDateOptions {
  billItem: UpcomingBillItem;
  intl: IntlShape;
  /** Time zone of the invoice. */
  timezoneId?: string;
}

/** Returns the billing period of a subscription line, or the creation date of any other line. */
export function getInvoiceItemDate({ billItem, intl, timezoneId }: BillItemDateOptions): string {
  const { createDate, plan, planAddon, type } = billItem;
  const period = { [BILL_ITEM_TYPE_PLAN]: plan, [BILL_ITEM_TYPE_PLAN_ADDON]: planAddon }[type ?? ''];
  // Without a value, `intl.formatDate` would return the current date.
  if (!period) return createDate ? intl.formatDate(createDate, getDateTimeLongConfig(timezoneId)) : '';
  const format = (date: Instant | undefined) => (date ? intl.formatDate(date, getDateConfig(timezoneId)) : '');
  return formatInterval(format(period.startDate), format(getLastWholeDay({ ...period, timezoneId }) ?? period.endDate));
}
