import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/helpers/dateFormats';
import { usePlace } from '@/data/hooks/place';
import type { Organization } from '@/data/records/organization';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';

interface SectionPeriodProps extends Pick<SectionGroupProps, 'footer' | 'header'> {
  /** What it was that took so long; left out when it has no name. */
  name?: ListItemLabelValueProps;
  startDate?: string;
  endDate?: string;
  /** Where it took place, if not at the location of the page. */
  organization?: Partial<Organization>;
}

/** Something with a start and an end. */
export function SectionPeriod({ name, startDate, endDate, organization, ...section }: SectionPeriodProps) {
  const intl = useIntl();
  const place = usePlace();
  const options = getDateTimeConfig(organization?.timezoneId ?? place.organization.timezoneId);
  return (
    <SectionGroup {...section}>
      {name && <ListItemLabelValue {...name} />}
      <ListItemLabelValue
        iconLeftNameAndroid="access-time"
        label={intl.formatMessage({ defaultMessage: 'Start' })}
        value={startDate && formatDate(intl, startDate, options)}
      />
      <ListItemLabelValue
        iconLeftNameAndroid="access-time"
        label={intl.formatMessage({ defaultMessage: 'End' })}
        value={endDate && formatDate(intl, endDate, options)}
      />
    </SectionGroup>
  );
}
