import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getDaysOfWeek, getWeekDayFormatted1Char, getWeekDayFormattedLong } from '@/data/dates/weekdays';
import { DayAvailabilityButton } from './DayAvailabilityButton';

interface ListItemDayAvailabilityPickerProps {
  /** Starts with Sunday. */
  openDays: readonly boolean[];
  onChange: (openDays: boolean[]) => void;
}

/** Picker for weekdays. Starts with the first day of the week in the viewer's locale. */
export function ListItemDayAvailabilityPicker({ openDays, onChange }: ListItemDayAvailabilityPickerProps) {
  const intl = useIntl();
  return (
    <View style={styles.row}>
      {getDaysOfWeek(intl).map((day, weekday) => (
        <DayAvailabilityButton
          key={day}
          isChecked={openDays[day] ?? false}
          label={getWeekDayFormatted1Char({ intl, weekday })}
          name={getWeekDayFormattedLong({ intl, weekday })}
          onTap={(isChecked) => onChange(openDays.map((isOpen, each) => (each === day ? isChecked : isOpen)))}
        />
      ))}
    </View>
  );
}

/** Aligned with the texts of the rows above, which have icons on the left. */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 4, paddingLeft: 72, paddingRight: 16 },
});
