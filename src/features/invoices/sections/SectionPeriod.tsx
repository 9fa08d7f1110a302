import { useIntl } from 'react-intl';
import { formatDate, getDateConfig, getDateTimeConfig } from '@/data/dates/dateFormats';
import { getLastWholeDay, type Instant } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';

interface SectionPeriodProps
  extends Pick<SectionGroupProps, 'footer' | 'header'>,
    Pick<TouchableRippleProps, 'href' | 'onTap'> {
  /** Label and name of the item, if it has a name. */
  name?: ListItemLabelValueProps;
  startDate?: string;
  endDate?: string;
  /** Defaults to the time zone of the location around the page. */
  timezoneId?: string;
}

/** Start and end of an item. Its name is a link if there are more details. */
export function SectionPeriod({ name, startDate, endDate, timezoneId, href, onTap, ...section }: SectionPeriodProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const zone = timezoneId ?? organization.timezoneId;
  const lastDay = getLastWholeDay({ startDate, endDate, timezoneId: zone });
  const format = (date: Instant) =>
    lastDay ? intl.formatDate(date, getDateConfig(zone)) : formatDate(intl, date, getDateTimeConfig(zone));
  return (
    <SectionGroup {...section}>
      {name && (
        <TouchableRipple label={null} href={href} onTap={onTap}>
          <ListItemLabelValue {...name} />
        </TouchableRipple>
      )}
      <ListItemLabelValue
        iconLeftNameAndroid="access-time"
        label={intl.formatMessage({ defaultMessage: 'Start' })}
        value={startDate && format(startDate)}
      />
      <ListItemLabelValue
        iconLeftNameAndroid="access-time"
        label={intl.formatMessage({ defaultMessage: 'End' })}
        value={endDate && format(lastDay ?? endDate)}
      />
    </SectionGroup>
  );
}
