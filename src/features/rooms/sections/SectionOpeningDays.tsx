import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getDaysOfWeek, getWeekDayFormattedLong } from '@/data/dates/weekdays';
import type { Organization } from '@/data/records/organization';
import { capitalize } from '@/data/texts/texts';
import { formatScheduleInterval } from '@/features/bookings/rules/formatScheduleInterval';
import { getIsOpenByWeekday, getScheduleHours, type ScheduleType } from '@/features/bookings/rules/schedule';
import { getClosedDaysLabel } from '@/features/bookings/rules/scheduleLabels';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';

interface SectionOpeningDaysProps {
  organization: Organization;
  schedule: ScheduleType;
  header?: string;
}

/** Opening hours of a location on each weekday, and its yearly closed days. */
export function SectionOpeningDays({ organization, schedule, header }: SectionOpeningDaysProps) {
  const intl = useIntl();
  const hours = formatScheduleInterval({ intl, ...getScheduleHours(organization, schedule) });
  const openDays = getIsOpenByWeekday(organization, schedule);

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
  // Right-aligned, even if the hours wrap to their own line.
  hours: { marginLeft: 'auto', textAlign: 'right' },
});
