import { useIntl } from 'react-intl';
import { getRelativeInterval, isIntervalNow } from '@/data/dates/intervals';
import { useClock } from '@/data/hooks/useClock';
import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import type { Transaction } from '@/data/records/transaction';
import { Button3LinesWithColor, type Button3LinesWithColorProps } from './Button3LinesWithColor';

export interface ButtonBookingProps
  extends Omit<Button3LinesWithColorProps, 'line3Text' | 'isCanceled' | 'isPaymentPending' | 'isToday'> {
  /** Missing if the response didn't include what was booked. */
  startDate?: string;
  endDate?: string;
  /** Time zone of the location. Defaults to that of the device. */
  timezoneId?: string;
  deleteDate?: string | null;
  transaction?: Transaction;
  formatInterval?: typeof getRelativeInterval;
}

/** Row for something with a start and end, such as a booking. The third line shows its time or status. */
export function ButtonBooking({
  startDate,
  endDate,
  timezoneId,
  deleteDate,
  transaction,
  formatInterval = getRelativeInterval,
  ...props
}: ButtonBookingProps) {
  const intl = useIntl();
  const isCanceled = Boolean(deleteDate);
  const isPaymentPending = transactionMoneyStatusIsPending(transaction);
  const hasTime = startDate !== undefined && endDate !== undefined;

  const state = useClock((now) => {
    if (isCanceled) return intl.formatMessage({ id: 'canceled-booking', defaultMessage: 'Canceled' });
    if (isPaymentPending) return intl.formatMessage({ defaultMessage: 'Pending Payment' });
    return hasTime ? formatInterval({ startDate, endDate, intl, now, timezoneId }) : undefined;
  });
  const isNow = useClock((now) => hasTime && isIntervalNow(startDate, endDate, now));

  return (
    <Button3LinesWithColor
      {...props}
      line3Text={state}
      isCanceled={isCanceled}
      isPaymentPending={isPaymentPending}
      isToday={isNow}
    />
  );
}
