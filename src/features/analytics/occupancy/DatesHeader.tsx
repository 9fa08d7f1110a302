import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { type DateObject, getUtcFromDateObject } from '@/data/dates/dates';
import { getWeekdayLocalized } from '@/data/dates/weekdays';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DATE_WIDTH } from '../rules/timeline';

interface DatesHeaderProps {
  days: DateObject[];
  /** Index of today in `days`. */
  today: number;
}

export const DATES_HEADER_HEIGHT = 40;
const NUMBER_SIZE = 20;

/** Header of the timeline, with the months, the first day of each week, and today. */
export function DatesHeader({ days, today }: DatesHeaderProps) {
  const intl = useIntl();
  const styles = useStyles();
  return (
    <View style={styles.container}>
      {days.map((day, index) => {
        const left = index * DATE_WIDTH;
        const isWeekStart = getWeekdayLocalized({ date: day, intl }) === 0 && Math.abs(index - today) > 1;
        return [
          day.day === 1 && (
            <Text key={`month ${left}`} maxFontSizeMultiplier={1} style={[styles.month, { left }]}>
              {intl.formatDate(getUtcFromDateObject(day), { month: 'short', timeZone: 'UTC' })}
            </Text>
          ),
          isWeekStart && (
            <View key={left} style={[styles.day, { left: left - NUMBER_SIZE / 2 }]}>
              <Text maxFontSizeMultiplier={1} style={styles.number}>
                {day.day}
              </Text>
            </View>
          ),
        ];
      })}
      <View style={[styles.day, styles.today, { left: today * DATE_WIDTH + DATE_WIDTH / 2 - NUMBER_SIZE / 2 }]}>
        <Text maxFontSizeMultiplier={1} style={[styles.number, styles.numberToday]}>
          {days[today]?.day}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: {
    height: DATES_HEADER_HEIGHT,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
  },
  month: { ...fontMaterialStyles.textAppearanceBodySmall, position: 'absolute', top: 0, color: theme.onBackground },
  day: {
    position: 'absolute',
    top: 16,
    width: NUMBER_SIZE,
    height: NUMBER_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  today: { borderRadius: NUMBER_SIZE / 2, backgroundColor: theme.primary },
  number: { ...fontMaterialStyles.textAppearanceBodySmall, letterSpacing: 0, color: theme.onBackground },
  numberToday: { color: theme.onPrimary },
}));
