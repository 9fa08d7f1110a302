import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { formatScheduleInterval } from '@/features/bookings/rules/formatScheduleInterval';
import { getScheduleFromTime, getScheduleToTime } from '@/features/bookings/rules/schedule';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getOpeningStatus } from '../rules/openingStatus';

/** Today's opening hours, and whether the location is open now. */
export function SectionSchedule() {
  const intl = useIntl();
  const theme = useThemeNative();
  const navigation = useNavigation();
  const { organization, membership } = useOrganizationContext();
  const viewed = { organization, membership };
  const status = useClock((now) => getOpeningStatus(viewed, now));
  const colors = { open: theme.successText, closed: theme.error, closedAllDay: undefined };

  return (
    <SectionGroup>
      <Button3Lines
        line1Text={intl.formatMessage({ defaultMessage: 'Schedule' })}
        line2Text={formatScheduleInterval({
          intl,
          fromTime: getScheduleFromTime(viewed),
          toTime: getScheduleToTime(viewed),
        })}
        line3Text={
          status === 'open'
            ? intl.formatMessage({ defaultMessage: 'Open' })
            : intl.formatMessage({ defaultMessage: 'Closed' })
        }
        line3StyleColor={colors[status]}
        onTap={() => navigation.navigate('ModalOrganizationSchedule', { organization })}
      />
    </SectionGroup>
  );
}
