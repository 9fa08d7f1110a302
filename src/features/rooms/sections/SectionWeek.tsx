import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { capitalize } from '@/data/helpers/texts';
import { getDaysOfWeek, getWeekDayFormattedLong } from '@/data/helpers/weekdays';
import type { Organization } from '@/data/records/organization';
import { formatScheduleInterval } from '@/features/bookings/rules/formatScheduleInterval';
import { getOpenDays, getScheduleHours, type Schedule } from '@/features/bookings/rules/schedule';
import { getClosedDaysLabel } from '@/features/bookings/rules/scheduleLabels';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';

interface SectionWeekProps {
  organization: Organization;
  schedule: Schedule;
  header?: string;
}

/** When a location opens on each day of the week, and the days of the year on which it doesn't. */
export function SectionWeek({ organization, schedule, header }: SectionWeekProps) {
  const intl = useIntl();
  const hours = formatScheduleInterval({ intl, ...getScheduleHours(organization, schedule) });
  const openDays = getOpenDays(organization, schedule);

  return (
    <SectionGroup header={header} footer={getClosedDaysLabel(intl, organization[`closedDays${schedule}`])}>
      {getDaysOfWeek(intl).map((day, weekday) => (
        <TextWrapper key={day}>
          <View style={styles.day}>
            <TextUniversalSubhead>{capitalize(getWeekDayFormattedLong({ intl, weekday }))}</TextUniversalSubhead>
            <TextUniversalSubhead style={styles.hours}>
              {openDays[day] ? hours : intl.formatMessage({ defaultMessage: 'Closed' })}
            </TextUniversalSubhead>
          </View>
        </TextWrapper>
      ))}
    </SectionGroup>
  );
}

const styles = StyleSheet.create({
  day: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  // At the right edge, also on a line of their own.
  hours: { marginLeft: 'auto', textAlign: 'right' },
});
