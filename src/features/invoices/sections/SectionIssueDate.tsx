import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import type { Bill } from '@/data/records/bill';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** The date on which an invoice was issued, and the date on which it was voided. */
export function SectionIssueDate({ bill: { finalizeDate, timezoneId, voidDate } }: { bill: Bill }) {
  const intl = useIntl();
  const format = (date: string) => formatDate(intl, date, getDateTimeConfig(timezoneId));
  return (
    <SectionGroup
      footer={
        voidDate &&
        intl.formatMessage({ defaultMessage: 'This invoice was voided on {date}.' }, { date: format(voidDate) })
      }
    >
      <ListItemLabelValue
        iconLeftNameAndroid="event"
        label={intl.formatMessage({ defaultMessage: 'Issue Date' })}
        value={finalizeDate && format(finalizeDate)}
      />
    </SectionGroup>
  );
}
